import type { Picture } from '../picture';
import { bell, calendar, ticket } from '../parts/everydayThings';
import { headline, note } from '../parts/lettering';
import { colour } from '../parts/palette';
import { hairTones, person } from '../parts/people';
import { box, circle, flat, group, place, risingFrom, strands, turn, type Art } from '../parts/shapes';

const floating = (x: number, y: number, r: number, thing: Art): Art =>
  group(
    flat(circle(x + 3, y + 4, r), colour.walnut, 0.12),
    flat(circle(x, y, r), colour.white),
    place(x, y, r / 74, thing),
  );

/** The first picture a new member sees: news that arrives on the wind. */
export const permission: Picture = {
  name: 'notification-permission',
  width: 358,
  height: 358,
  art: group(
    flat(box(0, 0, 358, 358), colour.white),
    flat(circle(179, 128, 126), colour.sand),
    risingFrom(
      179,
      128,
      126,
      place(
        136,
        128,
        1.05,
        strands(
          [
            [-6, -54],
            [60, -84],
            [96, 6],
            [150, -30],
            [176, -48],
            [188, -66],
            [206, -62],
          ],
          [
            [0, 70],
            [60, 96],
            [104, 92],
            [148, 34],
            [170, 4],
            [186, -40],
            [206, -60],
          ],
          14,
          hairTones(colour.chestnut),
        ),
        person({ hair: 'bob', hairColour: colour.chestnut, clothes: colour.sage, eyes: 'closed' }),
      ),
    ),
    floating(262, 62, 30, turn(12, bell())),
    floating(322, 128, 23, turn(-10, ticket(colour.blush, [], 104, 60))),
    floating(272, 184, 27, calendar(7)),
    headline('うれしいお知らせを、お手もとに', 179, 292, 20, { align: 'middle' }),
    note('限定クーポンやお休みのご案内を', 179, 322, 14, { align: 'middle', fill: colour.grey }),
    note('プッシュ通知でお届けします', 179, 343, 14, { align: 'middle', fill: colour.grey }),
  ),
};
