import { colour, mix, type Colour } from './palette';
import { box, circle, flat, group, strands, type Art } from './shapes';

/** The ground of a picture: a tint, a low sun, and a lock of combed hair that runs across. */
export function backdrop(
  width: number,
  height: number,
  tint: Colour,
  sun?: { x: number; y: number; r: number },
): Art {
  // On ink the same light would glare.
  const light = tint === colour.ink ? 0.25 : 1;
  const lock = [0.14, 0.24, 0.16, 0.28, 0.18].map(share => mix(tint, colour.white, share * light));
  const [w, h] = [width, height];
  return group(
    flat(box(0, 0, w, h), tint),
    strands(
      [
        [-4, h * 0.78],
        [w * 0.3, h * 0.5],
        [w * 0.5, h * 1.02],
        [w + 4, h * 0.42],
      ],
      [
        [-4, h * 1.12],
        [w * 0.34, h * 0.72],
        [w * 0.6, h * 1.32],
        [w + 4, h * 0.86],
      ],
      10,
      lock,
    ),
    sun ? flat(circle(sun.x, sun.y, sun.r), mix(tint, colour.white, 0.55)) : [],
  );
}
