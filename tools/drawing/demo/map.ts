import type { Picture } from '../picture';
import { pin } from '../parts/everydayThings';
import { colour, mix } from '../parts/palette';
import { sprig } from '../parts/salonTools';
import { box, flat, group, inside, line, place } from '../parts/shapes';

const streets = 'M-10 96L400 60M-10 190L400 154M70 -10L96 270M196 -10L222 270M318 -10L344 270';
const railway = 'M-10 232C120 250 240 216 400 226';

/** A quarter of any town, with a pin on the shop. */
export const map: Picture = {
  name: 'map',
  width: 390,
  height: 260,
  art: group(
    flat(box(0, 0, 390, 260), colour.sand),
    flat('M222 66L326 57L334 156L232 164Z', colour.sage),
    ...[
      [252, 112],
      [280, 146],
      [306, 108],
    ].map(([x, y]) => place(x!, y!, 0.42, sprig(colour.moss, 4))),
    flat('M330 -4L394 -4L394 264L356 264C372 180 336 90 330 -4Z', colour.water),
    line(streets, mix(colour.sand, colour.white, 0.8), 13),
    line('M222 104L334 96', mix(colour.sage, colour.white, 0.6), 4),
    inside(box(0, 0, 390, 260), line(railway, colour.stone, 5), line(railway, colour.white, 2)),
    place(152, 88, 0.95, pin()),
  ),
};
