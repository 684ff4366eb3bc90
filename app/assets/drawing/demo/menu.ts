import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { colour, type Colour } from '../parts/palette';
import { hairTones, headBath, person } from '../parts/people';
import { comb, jar, scissors } from '../parts/salonTools';
import { group, inside, circle, place, risingFrom, strands, turn, type Art } from '../parts/shapes';

/** Without words: the lists write name and price over or under the picture. */
const item = (name: string, tint: Colour, thing: Art): Picture => ({
  name: `menu-${name}`,
  width: 320,
  height: 320,
  density: 2.5,
  art: group(backdrop(320, 320, tint, { x: 160, y: 150, r: 112 }), thing),
});

export const menu: readonly Picture[] = [
  item('cut', colour.sand, group(place(182, 140, 1.7, turn(38, scissors(18))), place(140, 200, 1.5, turn(-24, comb())))),
  item(
    'fringe',
    colour.blush,
    risingFrom(160, 150, 112, place(160, 160, 1.5, person({ hair: 'bob', hairColour: colour.walnut, clothes: colour.white, eyes: 'closed' }))),
  ),
  item('head-bath', colour.sage, place(160, 168, 1.08, headBath(colour.walnut, colour.white))),
  item(
    'hair-quality',
    colour.mist,
    group(
      inside(
        circle(160, 150, 112),
        strands(
          [[60, 20], [40, 110], [120, 160], [70, 290]],
          [[250, 20], [230, 110], [300, 180], [220, 290]],
          18,
          hairTones(colour.chestnut),
        ),
      ),
      place(232, 226, 1, jar(colour.white)),
    ),
  ),
];
