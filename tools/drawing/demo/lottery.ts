import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { gift } from '../parts/everydayThings';
import { badge, headline, note } from '../parts/lettering';
import { colour, type Colour } from '../parts/palette';
import { pumpBottle, sprig, towels } from '../parts/salonTools';
import { group, place, type Art } from '../parts/shapes';

const prize = (name: string, title: string, words: string, tint: Colour, thing: Art): Picture => ({
  name: `prize-${name}`,
  width: 358,
  height: 200,
  art: group(
    backdrop(358, 200, tint, { x: 262, y: 100, r: 76 }),
    place(262, 100, 1, thing),
    badge('当選特典', 61, 53, 74, colour.vermilion),
    headline(title, 24, 108, 24),
    note(words, 24, 136, 13, { fill: colour.walnut }),
  ),
});

export const prizes: readonly Picture[] = [
  prize(
    'shampoo',
    'シャンプー',
    '人気のサロン専売品を1本',
    colour.blush,
    group(place(-24, -2, 1.1, pumpBottle()), place(32, 6, 0.94, pumpBottle(colour.sage))),
  ),
  prize(
    'head-spa',
    'ヘッドスパ',
    '20分コースをプレゼント',
    colour.sage,
    group(place(-36, 46, 0.9, sprig(colour.moss, 5)), place(8, 28, 1.1, towels())),
  ),
  prize(
    'gift',
    'ヘアケアセット',
    '2,000円相当の詰め合わせ',
    colour.sand,
    gift(colour.white, colour.vermilion),
  ),
];
