import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { coin, passport, phone } from '../parts/everydayThings';
import { headline, note, phrase } from '../parts/lettering';
import { colour } from '../parts/palette';
import { box, flat, group, line, place, turn } from '../parts/shapes';
import { wordmark } from '../parts/wordmark';

const corner = line('M-30 -16L-30 -30L-16 -30', colour.copper, 3);
const viewfinder = group(
  flat(box(-60, -110, 120, 220), colour.linen),
  ...[0, 90, 180, 270].map(degrees => turn(degrees, corner)),
  // Only the hint of a code: nobody should try to scan it.
  ...[
    [-18, -18],
    [4, -18],
    [-18, 4],
  ].map(([x, y]) =>
    group(flat(box(x!, y!, 14, 14, 3), colour.ink), flat(box(x! + 4, y! + 4, 6, 6, 1), colour.linen)),
  ),
  flat(box(6, 6, 5, 5, 1), colour.ink),
  flat(box(13, 13, 5, 5, 1), colour.ink),
  line('M-36 0L36 0', colour.copper, 2),
);

/** The poster that the point page shows: how to get the points of a visit. */
export const pointPoster: Picture = {
  name: 'point-poster',
  width: 326,
  height: 461,
  art: group(
    backdrop(326, 461, colour.blush, { x: 163, y: 248, r: 116 }),
    wordmark(163, 50, 70),
    headline('ポイントゲット！', 163, 100, 28, { align: 'middle' }),
    place(163, 250, 1.08, phone(viewfinder)),
    place(64, 208, 1, coin(24)),
    place(268, 176, 1, coin(17)),
    place(270, 312, 1, coin(28)),
    note('受付にあるQRコードを', 163, 408, 14, { align: 'middle' }),
    note('アプリで読み取ってください', 163, 430, 14, { align: 'middle' }),
  ),
};

/** The button beside the words leaves them little room on a narrow phone, which also cuts off the sides. */
export const monthlyPassport: Picture = {
  name: 'monthly-passport',
  width: 358,
  height: 144,
  art: group(
    backdrop(358, 144, colour.sand),
    place(65, 72, 0.72, turn(-8, passport())),
    phrase('MONTHLY', 98, 54, 9, { spacing: 0.14 }),
    headline('月額パスポート', 98, 79, 15),
    note('毎月 980円', 98, 101, 12, { fill: colour.walnut }),
  ),
};
