/*
 * Builds the present that shakes, flips its lid and throws things out. Box and lid share one
 * origin and the same shaking keys, so they move as one until the lid leaves. The coupon and the
 * surprises lie behind the box in the layer order, which hides them until they rise.
 */
import { coin, giftBox, giftLid, ticket } from '../parts/everydayThings';
import { colour } from '../parts/palette';
import { place, shadow, type Art } from '../parts/shapes';
import { layer, moving, type Animation, type Moving } from './animation';
import { through } from './movement';
import { leaf, spark } from './scraps';

/**
 * The scale of box, lid and shadow. The origin follows from it: 268 − 46 × 1.55 = 196.7.
 */
const size = 1.55;
const ground = 268;
/** Where the things of the pictures have their 0, 0. */
const [x, y] = [142, ground - 46 * size];
const opens = 54;

/**
 * Frames and degrees. The last key has to come before the opening at 54, because the lid's track
 * goes on from there with keys of its own.
 */
const shaking = [
  [18, 0],
  [25, -3],
  [33, 3],
  [41, -2],
  [48, 0],
] as const;

/**
 * Targets count from the box's origin. The place in the list is the delay in frames: the last one
 * starts at 59 and arrives at 103.
 */
const surprises: readonly [art: Art, x: number, y: number][] = [
  [coin(13), -106, -60],
  [spark(colour.honey), -92, -120],
  [leaf(colour.sage), -52, -134],
  [spark(colour.rouge), -6, -168],
  [leaf(colour.moss), 52, -138],
  [coin(11), 96, -124],
];

/** Thrown up out of the box, and there they stay, like stars. */
const thrown = ([art, toX, toY]: (typeof surprises)[number], i: number): Moving =>
  moving(
    {
      x: through([opens + i, 0], [opens + 44 + i, toX, 'slowing']),
      y: through([opens + i, 0], [opens + 44 + i, toY, 'slowing']),
      degrees: through([opens, -120], [opens + 70, i * 14 - 30, 'slowing']),
      scale: through([opens + i, 0], [opens + 24 + i, 1, 'springing']),
    },
    art,
  );

/** A present shakes, opens and holds out a coupon. */
export const bonus: Animation = {
  name: 'bonus',
  framesPerSecond: 60,
  frames: 150,
  still: 149,
  layers: [
    layer('shadow', { x, y: ground }, shadow(0, 0, 96 * size)),
    layer('surprises', { x, y }, ...surprises.map(thrown)),
    layer(
      'coupon',
      { x: x + 2, y: through([opens, y + 32], [opens + 34, y - 31, 'springing']), degrees: -7 },
      ticket(colour.sage, place(-14, 0, 0.8, coin(26)), 108, 66),
    ),
    layer(
      'lid',
      {
        x: through([opens, x], [opens + 18, x + 34, 'slowing'], [opens + 42, x + 74, 'steady']),
        y: through([opens, y], [opens + 18, y - 84, 'slowing'], [opens + 42, y + 18, 'falling']),
        degrees: through(...shaking, [opens, 0], [opens + 42, 68]),
      },
      place(0, 0, size, giftLid(colour.blush, colour.copper)),
    ),
    layer(
      'box',
      { x, y, degrees: through(...shaking) },
      place(0, 0, size, giftBox(colour.blush, colour.copper)),
    ),
  ],
};
