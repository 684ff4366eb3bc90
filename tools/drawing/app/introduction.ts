import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { calendar, coin, phone, ticket } from '../parts/everydayThings';
import { headline, note, phrase } from '../parts/lettering';
import { colour, type Colour } from '../parts/palette';
import { person } from '../parts/people';
import { cityShop } from '../parts/places';
import { box, circle, flat, group, line, place, risingFrom, turn, type Art } from '../parts/shapes';
import { wordmark } from '../parts/wordmark';

interface Page {
  title: [string, string];
  words: [string, string];
  tint: Colour;
  scene: Art;
}

/** The picture is the whole page; screens of other shapes cut off a little above and below. */
const page = (number: number, { title, words, tint, scene }: Page): Picture => ({
  name: `introduction-${number}`,
  width: 390,
  height: 614,
  art: group(
    backdrop(390, 614, tint, { x: 195, y: 238, r: 150 }),
    wordmark(195, 70, 84),
    scene,
    ...title.map((row, i) => headline(row, 195, 452 + i * 38, 26, { align: 'middle' })),
    ...words.map((row, i) => note(row, 195, 526 + i * 23, 14, { align: 'middle', fill: colour.walnut })),
  ),
});

const pointCard = group(
  flat(box(-58, -100, 116, 200), colour.linen),
  phrase('Ostrel Points', 0, -58, 11, { align: 'middle' }),
  headline('120', 0, -22, 30, { align: 'middle' }),
  flat(box(-40, -8, 80, 6, 3), colour.stone),
  flat(box(-40, -8, 50, 6, 3), colour.copper),
  ...[0, 1, 2, 3, 4, 5].map(i => {
    const [x, y] = [-28 + (i % 3) * 28, 24 + Math.floor(i / 3) * 30];
    return i < 4 ? place(x, y, 1, coin(11)) : line(circle(x, y, 10), colour.stone);
  }),
);

export const introduction: readonly Picture[] = [
  page(1, {
    title: ['ようこそ、', 'Ostrelへ'],
    words: ['あなたの髪と過ごす時間を、', 'このアプリがもっと心地よく。'],
    tint: colour.sand,
    scene: place(195, 350, 1.16, cityShop()),
  }),
  page(2, {
    title: ['ご来店のたびに、', 'ポイントが貯まる'],
    words: ['お店のQRコードを読み取るだけ。', '貯まったポイントはクーポンに。'],
    tint: colour.blush,
    scene: group(
      place(195, 240, 1.22, phone(pointCard)),
      place(84, 176, 1, coin(30)),
      place(318, 142, 1, coin(22)),
      place(322, 322, 1, coin(34)),
      place(74, 316, 1, turn(-12, ticket(colour.white, [], 84, 50))),
    ),
  }),
  page(3, {
    title: ['ご予約もクーポンも、', 'いつでもここから'],
    words: ['まずは、あなたのことを', '少しだけ教えてください。'],
    tint: colour.sage,
    scene: group(
      risingFrom(
        195,
        238,
        150,
        place(195, 226, 1.34, person({ hair: 'long', hairColour: colour.walnut, clothes: colour.white })),
      ),
      place(76, 196, 0.72, turn(-8, calendar(8))),
      place(322, 300, 0.8, turn(10, ticket(colour.blush, [], 110, 64))),
    ),
  }),
];
