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
  item(
    'cut',
    colour.sand,
    group(place(122, 152, 1.66, turn(-14, scissors())), place(218, 150, 1.5, turn(76, comb()))),
  ),
  item(
    'fringe',
    colour.blush,
    risingFrom(
      160,
      150,
      112,
      place(
        160,
        146,
        1.3,
        person({ hair: 'bob', hairColour: colour.walnut, clothes: colour.sage, eyes: 'closed' }),
      ),
    ),
  ),
  item('head-bath', colour.sage, place(160, 168, 1.08, headBath(colour.walnut, colour.white))),
  item(
    'hair-quality',
    colour.mist,
    group(
      inside(
        circle(160, 150, 112),
        strands(
          [
            [30, 20],
            [-10, 110],
            [80, 170],
            [20, 290],
          ],
          [
            [290, 20],
            [250, 110],
            [340, 170],
            [280, 290],
          ],
          18,
          hairTones(colour.chestnut),
        ),
      ),
      place(232, 226, 1, jar(colour.white)),
    ),
  ),
];
