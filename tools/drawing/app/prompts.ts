import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { coin, speech, star, ticket } from '../parts/everydayThings';
import { headline, note } from '../parts/lettering';
import { colour, type Colour } from '../parts/palette';
import { person } from '../parts/people';
import { flat, group, oval, place, risingFrom, turn, type Art } from '../parts/shapes';

/** The upper part of a pop-up card; the buttons follow below. */
const prompt = (name: string, title: string, words: string, tint: Colour, scene: Art): Picture => ({
  name,
  width: 358,
  height: 257,
  art: group(
    backdrop(358, 257, tint, { x: 179, y: 92, r: 82 }),
    scene,
    headline(title, 179, 210, 22, { align: 'middle' }),
    note(words, 179, 236, 13, { align: 'middle', fill: colour.walnut }),
  ),
});

const stack = (x: number, y: number, count: number): Art =>
  Array.from({ length: count }, (_, i) =>
    group(flat(oval(x, y - i * 8 + 4, 30, 10), '#a9855f'), flat(oval(x, y - i * 8, 30, 10), colour.honey)),
  ).flat();

export const collectPoints = prompt(
  'collect-points',
  'ポイントを受け取りましょう',
  'ご来店ありがとうございます',
  colour.blush,
  group(
    stack(122, 150, 4),
    stack(236, 150, 7),
    place(179, 96, 1, coin(46)),
    place(92, 62, 1, turn(-14, ticket(colour.white, [], 72, 44))),
    place(286, 58, 1, coin(15)),
    place(64, 112, 1, coin(10)),
  ),
);

export const writeReview = prompt(
  'write-review',
  '口コミを書いてみませんか？',
  'あなたの声が、お店の力になります',
  colour.sand,
  group(
    risingFrom(
      179,
      92,
      82,
      place(162, 88, 0.88, person({ hair: 'bun', hairColour: colour.walnut, clothes: colour.copper })),
    ),
    place(
      266,
      62,
      1,
      speech(colour.white, group(...[-44, -22, 0, 22, 44].map(x => place(x, 0, 0.19, star()))), 134, 50),
    ),
  ),
);
