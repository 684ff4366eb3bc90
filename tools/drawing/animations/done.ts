/*
 * Builds the check mark on its disc, with a halo, flying scraps, a wreath and a passing light. The
 * layers share the centre 150, 150, so scraps and leaves are laid out by angle around 0, 0. The
 * timings overlap: scraps fly first, the disc springs up from frame 30, the wreath follows from 62
 * and the light crosses last.
 */
import { colour, mix } from '../parts/palette';
import { box, circle, flat, line, solid, type Art } from '../parts/shapes';
import { layer, moving, type Animation, type Moving } from './animation';
import { through } from './movement';
import { dot, spark, strip } from './scraps';

const middle = { x: 150, y: 150 };
/**
 * One outline for halo, disc and the mask of the light, so a new radius changes all three
 * together.
 */
const disc = circle(0, 0, 70);

const scraps = [
  dot(colour.honey),
  strip(colour.sage),
  spark(colour.honey),
  dot(colour.lake),
  strip(colour.rouge),
  dot(colour.sage),
  spark(colour.lake),
  strip(colour.honey),
  dot(colour.rouge),
  spark(colour.sage),
  strip(colour.water),
];

/** Flies out from the middle, and is gone before it would fall. */
function flying(scrap: Art, i: number): Moving {
  // Zero points straight up and angles grow clockwise, hence sine for x and minus cosine for y.
  // Eleven scraps lie about 32.7 degrees apart.
  const angle = (i / scraps.length) * 2 * Math.PI;
  const reach = i % 2 ? 134 : 112;
  // The remainders stagger the flights: starts at 10, 14 or 18, ends from 70 to 85. The peak in
  // size at start + 22 thus stays before the end.
  const [start, end] = [10 + (i % 3) * 4, 70 + (i % 4) * 5];
  return moving(
    {
      x: through([start, 0], [end, reach * Math.sin(angle), 'slowing']),
      y: through([start, 0], [end, -reach * Math.cos(angle), 'slowing']),
      degrees: (angle * 180) / Math.PI,
      scale: through([start, 0.4], [start + 22, 1.2], [end, 0]),
    },
    scrap,
  );
}

const leaf = solid('M0 0C-15 -10 -15 -30 0 -44C15 -30 15 -10 0 0Z', colour.sage, 4);

/** Leaf by leaf, a wreath grows up both sides. */
const wreath = [1, -1].flatMap(side =>
  [164, 138, 112, 86].map((degrees, i): Moving => {
    const angle = (side * degrees * Math.PI) / 180;
    // The first leaf on the right, at 164 degrees, sits near the bottom at about 24, 85. Following
    // the circle upwards would take degrees − 90; taking 62 off instead leans the leaf 28 degrees
    // outwards. Later leaves start 9 frames apart and end smaller, down to 0.7.
    return moving(
      {
        x: 88 * Math.sin(angle),
        y: -88 * Math.cos(angle),
        degrees: side * (degrees - 62),
        scale: through([62 + i * 9, 0], [96 + i * 9, 1 - i * 0.1, 'springing']),
      },
      leaf,
    );
  }),
);

/** A check mark springs up and gets its wreath. */
export const done: Animation = {
  name: 'done',
  framesPerSecond: 60,
  frames: 180,
  still: 179,
  layers: [
    layer(
      'halo',
      { ...middle, opacity: 0.2, scale: through([20, 0], [60, 1.48, 'slowing'], [110, 1.2]) },
      flat(disc, colour.moss),
    ),
    layer('scraps', middle, ...scraps.map(flying)),
    layer('wreath', middle, ...wreath),
    layer(
      'disc',
      {
        x: 150,
        y: through([0, 162], [50, 150]),
        opacity: through([0, 0], [4, 1]),
        scale: through([30, 0.2], [60, 1.1], [80, 0.95], [92, 1.02], [100, 0.98], [110, 1]),
      },
      solid(disc, mix(colour.moss, colour.sage, 0.2), 5),
    ),
    layer(
      'check mark',
      {
        ...middle,
        degrees: through([30, -99], [60, 0]),
        scale: through([30, 0.2], [60, 1]),
        drawn: through([31, 0], [60, 1]),
      },
      line('M-31 3L-10 24L32 -20', colour.white, 12),
    ),
    layer(
      'light',
      { ...middle, inside: disc, opacity: through([124, 0.22], [140, 0]) },
      moving(
        { x: through([94, -120], [140, 120]), degrees: 24 },
        flat(`${box(-16, -100, 32, 200)}${box(24, -100, 8, 200)}`, colour.white),
      ),
    ),
  ],
};
