/*
 * Draws four shop fronts from shared windows, doors and potted plants, with the wordmark on two of
 * them. Heights are negative because y grows downwards from the pavement. Each front is built from
 * the ground shadow and walls forward to the plants.
 */
import { colour, mix, type Colour } from './palette';
import { box, circle, flat, group, inside, line, place, shadow, solid, type Art } from './shapes';
import { sprig, stylingChair } from './salonTools';
import { wordmark } from './wordmark';

/** Shop fronts, about 240 wide; the pavement lies at 0. */

const glass = (x: number, y: number, width: number, height: number, radius = 0): Art => {
  // The pane is both ground and clip. The streak of light starts in the square lower left corner,
  // so with a `radius` the clip trims it to the round one.
  const pane = box(x, y, width, height, radius);
  const [w, h] = [width, height];
  return group(
    flat(pane, colour.mist),
    inside(
      pane,
      flat(
        `M${x} ${y + h * 0.75}L${x + w * 0.6} ${y}L${x + w * 0.95} ${y}L${x} ${y + h}Z`,
        colour.white,
        0.6,
      ),
    ),
  );
};

/**
 * `x` is the left edge. At the default size the glass runs from -74 to -26, which leaves room
 * below it for the handle at -20 to -12.
 */
const door = (x: number, fill: Colour, width = 40, height = 82): Art =>
  group(
    solid(box(x, -height, width, height, 2), fill, 3),
    glass(x + 7, -height + 8, width - 14, height - 34, 2),
    line(`M${x + width - 7} -20L${x + width - 7} -12`, colour.honey, 2.4),
  );

/**
 * The plant's foot lies a little below the rim, and the pot, drawn second, hides it.
 */
const pot = (x: number, scale = 0.7): Art =>
  group(
    place(x, -20 * scale, scale, sprig(colour.moss, 4)),
    place(x, 0, scale, solid('M-13 -24L13 -24L10 0L-10 0Z', colour.white, 3)),
  );

export function cityShop(): Art {
  // The chairs follow the window because its pane is opaque and would cover them. At 0.46 their
  // feet come to about -18, just above the sill at -16.
  return group(
    shadow(0, 2, 262),
    solid(box(-112, -166, 224, 166, 4), colour.white, 6),
    wordmark(0, -130, 70),
    flat(box(-112, -112, 224, 5), colour.ink),
    glass(-96, -94, 120, 78, 3),
    door(46, colour.ink),
    place(-62, -46, 0.46, stylingChair()),
    place(-18, -46, 0.46, stylingChair()),
    pot(-122, 0.9),
    pot(104, 0.7),
  );
}

export function brickShop(): Art {
  const wall = mix(colour.copper, colour.sand, 0.25);
  // Bricks are hinted at near the two side edges, leaving the middle free. Rows are 19 apart, from
  // -150 to -17, and alternate in length.
  const bricks = Array.from({ length: 8 }, (_, i) =>
    line(
      `M-104 ${-150 + i * 19}h${i % 2 ? 12 : 18}M${i % 2 ? 84 : 90} ${-150 + i * 19}h14`,
      mix(wall, colour.walnut, 0.3),
    ),
  );
  // Ten strips of 18 fill -90 to 90. Their round ends reach -87, so the awning, drawn after the
  // window, overhangs its top at -92.
  const stripes = Array.from({ length: 10 }, (_, i) =>
    flat(`M${-90 + i * 18} -112h18v16a9 9 0 0 1 -18 0Z`, i % 2 ? colour.white : colour.ink),
  );
  return group(
    shadow(0, 2, 250),
    solid('M-108 0L-108 -150C-108 -166 -60 -166 -46 -182L46 -182C60 -166 108 -166 108 -150L108 0Z', wall, 6),
    ...bricks,
    wordmark(0, -136, 70, colour.white),
    glass(-78, -92, 92, 76, 3),
    door(36, colour.walnut),
    ...stripes,
    pot(-104, 0.8),
  );
}

export function gardenShop(): Art {
  const frame = colour.moss;
  // The four sprigs stand at -14, the lower edge of the windows, and alternate between scales 0.7
  // and 0.82.
  return group(
    shadow(0, 2, 262),
    solid('M-108 0L-108 -104L0 -172L108 -104L108 0Z', colour.sage, 6),
    glass(-94, -96, 58, 82, 3),
    glass(36, -96, 58, 82, 3),
    flat('M-70 -108L0 -152L70 -108Z', colour.mist),
    line('M0 -152L0 -108M-35 -130L-35 -108M35 -130L35 -108', frame, 2.4),
    door(-20, frame, 40, 90),
    ...[-78, -52, 52, 78].map((x, i) => place(x, -14, 0.7 + (i % 2) * 0.12, sprig(frame, 4))),
    pot(-118, 1),
    pot(118, 0.9),
  );
}

export function machiya(): Art {
  const wood = colour.walnut;
  // Slats 3.6 wide at steps of 8.4 leave gaps of 4.8, through which the honey panel behind them
  // shows.
  const lattice = Array.from({ length: 13 }, (_, i) => flat(box(-98 + i * 8.4, -82, 3.6, 68), wood));
  const curtain = Array.from({ length: 3 }, (_, i) =>
    solid(box(25 + i * 23, -84, 21, 34, 1), colour.linen, 2),
  );
  // The lower roof covers -108 to -92 and so closes the gap between the upper wall, which ends at
  // -104, and the ground floor, which begins at -92.
  return group(
    shadow(0, 2, 262),
    solid(box(-108, -92, 216, 92), mix(colour.chestnut, colour.honey, 0.35), 5),
    solid(box(-100, -148, 200, 44), colour.linen, 4),
    ...Array.from({ length: 9 }, (_, i) => flat(box(-62 + i * 15, -138, 7, 26, 3.5), wood)),
    solid('M-122 -150L-96 -178L96 -178L122 -150Z', colour.ink, 3),
    solid('M-128 -92L-108 -108L108 -108L128 -92Z', colour.ink, 3),
    flat(box(-98, -82, 104, 68), colour.honey, 0.7),
    ...lattice,
    flat(box(22, -84, 74, 84), mix(colour.honey, colour.white, 0.4)),
    ...curtain,
    line(circle(59, -67, 6), colour.copper),
    pot(112, 0.8),
  );
}
