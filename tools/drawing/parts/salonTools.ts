/*
 * Draws hairdressing tools, containers and furniture as independent pieces of art, most with
 * colours that the caller may change. Overlaps are used to join parts: a later shape hides the end
 * of an earlier one, so moving either may open a gap.
 */
import { colour, mix, type Colour } from './palette';
import {
  box,
  circle,
  flat,
  group,
  inside,
  line,
  mirror,
  oval,
  place,
  shadow,
  solid,
  turn,
  type Art,
} from './shapes';

/** Things of the salon, each about 100 high with its middle at 0, 0. */

export function scissors(opening = 15, steel: Colour = colour.mist, grip: Colour = colour.ink): Art {
  // One blade with its handle and ring, upright, with the pivot at 0, 0.
  const half = group(
    solid('M-5 4L-4 -58C-4 -64 1 -64 2 -57L6 4C6 10 -5 10 -5 4Z', steel, 2),
    line('M0 6C-1 14 -3 20 -6 27', grip, 4.5),
    line(circle(-9, 38, 11.5), grip, 4.5),
  );
  // The turn is inside the mirror, so the second half leans the other way. `opening` counts for
  // each half: 15 puts 30 degrees between the blades.
  return group(turn(opening, half), mirror(turn(opening, half)), flat(circle(0, 1, 3), grip));
}

export function comb(fill: Colour = colour.walnut): Art {
  // All 21 teeth form one path. They begin at -2 and the back ends at 0, so the back, drawn later,
  // covers their upper ends.
  const teeth = Array.from({ length: 21 }, (_, i) => box(-46 + i * 4.4, -2, 2.2, 24, 1.1)).join('');
  return group(flat(teeth, fill), solid(box(-50, -16, 100, 16, 6), fill, 3));
}

export function dyeBowl(dye: Colour = colour.copper): Art {
  const bristles = solid('M-8 0L8 0L10 26C4 32 -4 32 -10 26Z', colour.walnut, 2);
  // Drawn upright around its own origin, then tilted and moved as one piece.
  const brush = group(
    solid(box(-5, -66, 10, 60, 5), colour.honey, 2),
    solid(box(-8, -10, 16, 12, 2), colour.stone, 2),
    bristles,
  );
  // The dye reaches 15 but the bowl's opening ends at 12, so it is clipped there. The brush
  // follows the dye, so that its tip rests on the surface.
  return group(
    shadow(0, 46, 96),
    flat(oval(0, 0, 46, 12), mix(colour.white, colour.walnut, 0.2)),
    inside(oval(0, 0, 46, 12), flat(oval(0, 5, 40, 10), dye)),
    place(20, -30, 1, turn(28, brush)),
    inside(
      'M-46 0L46 0L46 50L-46 50Z',
      solid('M-46 0C-42 44 -22 46 0 46C22 46 42 44 46 0C40 16 -40 16 -46 0Z', colour.white, 6),
    ),
  );
}

export function pumpBottle(fill: Colour = colour.white, label: Colour = colour.ink): Art {
  // The tube comes before the pump head and the collar, which cover its two ends.
  return group(
    shadow(0, 50, 50),
    flat(box(-3, -42, 6, 16), colour.stone),
    solid('M-18 -50C-18 -54 -15 -55 -12 -55L8 -55C11 -55 12 -53 12 -50L12 -44L-18 -46Z', colour.ink, 2),
    solid(box(-9, -30, 18, 9, 2), colour.ink, 2),
    solid(box(-23, -22, 46, 72, 9), fill, 6),
    line(circle(-1, 8, 7), label),
    line('M-9 24L7 24', label),
  );
}

export function jar(fill: Colour = colour.sage, lid: Colour = colour.ink): Art {
  return group(
    shadow(0, 30, 76),
    solid(box(-34, -12, 68, 42, 9), fill, 6),
    solid(box(-37, -28, 74, 18, 5), lid, 4),
    line(circle(-1, 9, 7), colour.white),
  );
}

export function towels(): Art {
  // The lower rolls are 36 apart with a radius of 16, leaving a gap of 4. The upper one lies about
  // 32.4 from each, close to touching.
  const roll = (x: number, y: number, fill: Colour) =>
    group(
      solid(circle(x, y, 16), fill, 3),
      line(`M${x} ${y}a4 4 0 1 1 -4 4a9 9 0 1 1 12 4`, mix(fill, colour.walnut, 0.3)),
    );
  return group(
    shadow(0, 18, 76),
    roll(-18, 0, colour.white),
    roll(18, 0, colour.sand),
    roll(0, -27, colour.sage),
  );
}

export function sprig(leaf: Colour = colour.moss, leaves = 4): Art {
  const one = 'M0 0C8 -10 20 -12 28 -8C22 2 10 6 0 0Z';
  return group(
    line(`M0 0C2 -${leaves * 8} 0 -${leaves * 14} 4 -${leaves * 19}`, leaf),
    ...Array.from({ length: leaves }, (_, i) => {
      // Leaves shrink towards the tip: with four, the sizes go from 1 to 0.64. Past nine leaves
      // the size would drop below zero and turn them over.
      const size = 1 - i * 0.12;
      // The paler leaf on the other side sits 8 higher, so the two do not spring from the same
      // point.
      const y = -10 - i * 17;
      return group(
        place(1, y, size, turn(-18, solid(one, leaf, 2))),
        place(1, y - 8, size, mirror(turn(-18, solid(one, mix(leaf, colour.white, 0.15), 2)))),
      );
    }),
  );
}

export function stylingChair(fill: Colour = colour.copper): Art {
  // The post runs from 26 to 56; the foot and the seat come later and hide its ends.
  return group(
    shadow(0, 62, 80),
    solid(box(-3.5, 26, 7, 30), colour.stone, 2),
    solid(box(-26, 54, 52, 7, 3.5), colour.ink, 2),
    solid(box(-26, -48, 52, 62, 14), fill, 5),
    solid(box(-36, 8, 72, 20, 9), fill, 5),
    solid(box(-41, -10, 9, 30, 4.5), colour.walnut, 2),
    solid(box(32, -10, 9, 30, 4.5), colour.walnut, 2),
  );
}

/**
 * The streak reaches beyond the round glass, so the clip ends it at the rim.
 */
export const mirrorGlass = (): Art =>
  group(
    solid(circle(0, 0, 50), colour.honey, 3),
    flat(circle(0, 0, 46), colour.mist),
    inside(circle(0, 0, 46), flat('M-50 15L15 -50L31 -50L-50 31Z', colour.white, 0.7)),
  );
