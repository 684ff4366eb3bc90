import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { colour, type Colour } from '../parts/palette';
import { comb, jar, pumpBottle, towels } from '../parts/salonTools';
import { group, place, turn, type Art } from '../parts/shapes';

/** Without words: the online store writes name and price under the picture. */
const product = (name: string, tint: Colour, thing: Art): Picture => ({
  name: `product-${name}`,
  width: 180,
  height: 180,
  art: group(backdrop(180, 180, tint, { x: 90, y: 90, r: 66 }), place(90, 90, 1, thing)),
});

export const products: readonly Picture[] = [
  product('shampoo', colour.blush, pumpBottle()),
  product('treatment', colour.sand, place(0, 0, 1.2, jar())),
  product('comb', colour.mist, turn(-24, comb())),
  product('towels', colour.sage, place(0, 14, 1.2, towels())),
];
