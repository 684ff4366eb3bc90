import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { colour, type Colour } from '../parts/palette';
import { brickShop, cityShop, gardenShop, machiya } from '../parts/places';
import { group, place, type Art } from '../parts/shapes';

const shop = (name: string, tint: Colour, front: Art): Picture => ({
  name: `shop-${name}`,
  width: 358,
  height: 240,
  art: group(backdrop(358, 240, tint, { x: 179, y: 112, r: 100 }), place(179, 212, 1, front)),
});

export const shops: readonly Picture[] = [
  shop('aoyama', colour.sand, cityShop()),
  shop('nagoya', colour.mist, brickShop()),
  shop('verdalis', colour.blush, gardenShop()),
  shop('kyoto', colour.sage, machiya()),
];
