/*
 * Builds a ball that rolls in, comes to rest, opens and lets a seedling grow. Shadow, stem, leaves
 * and halves share one layer without a place of its own, so its round mask and its parts count in
 * the picture's points. The mask hides the ball while it is still outside the sky.
 */
import { colour, mix } from '../parts/palette';
import { circle, flat, line, mirror, place, shadow, solid, type Art } from '../parts/shapes';
import { layer, moving, type Animation, type Moving } from './animation';
import { through } from './movement';

const r = 46;
const ground = 244;
/**
 * The centre lies one radius above the ground: 244 − 46 = 198.
 */
const [x, y] = [142, ground - r];
const rests = 62;
const opens = 78;

/** It turns once while it rolls in, as its two halves show. */
const rolling = { x: through([0, x - 2 * Math.PI * r], [rests, x, 'slowing']), y };
/**
 * One turn goes with one circumference of way, about 289 points from −147 to 142. Both tracks need
 * the same frames and easing, or the ball would slip.
 */
const rolled = through([0, -360], [rests, 0, 'slowing']);

const lowerHalf = solid(`M${-r} 0A${r} ${r} 0 0 0 ${r} 0Z`, colour.sage, 5);
/**
 * Drawn around the ball's centre; the group around it moves the pivot to its right end, where it
 * hinges open.
 */
const upperHalf = solid(`M${-r} 0A${r} ${r} 0 0 1 ${r} 0Z`, mix(colour.sage, colour.white, 0.35), 5);

const leafArt = solid('M0 0C10 -24 42 -32 64 -22C54 5 24 14 0 0Z', colour.moss, 3);

/**
 * Sits at the stem's tip, 76 above the centre. A negative sway makes the mirrored leaf swing the
 * other way.
 */
const leaf = (start: number, sway: number, art: Art): Moving =>
  moving(
    {
      y: -76,
      scale: through([start, 0], [start + 34, 1, 'springing']),
      degrees: through([start, sway * 5], [start + 40, 0], [start + 70, sway], [start + 100, 0]),
    },
    art,
  );

/** The ball holds no prize, but a seedling: there is a next time. */
export const lotteryMissed: Animation = {
  name: 'lottery-missed',
  framesPerSecond: 60,
  frames: 220,
  still: 219,
  layers: [
    layer('sky', { x: 150, y: 150 }, flat(circle(0, 0, 134), colour.mist)),
    layer(
      'ball',
      { inside: circle(150, 150, 134) },
      moving({ ...rolling, y: ground }, shadow(0, 0, 2.2 * r)),
      moving(
        { x, y, drawn: through([opens + 12, 0], [opens + 44, 1, 'slowing']) },
        line('M0 16C-5 -14 5 -44 0 -76', colour.moss, 5.5),
      ),
      moving({ x, y }, leaf(opens + 36, 6, leafArt), leaf(opens + 44, -6, mirror(leafArt))),
      moving(
        { ...rolling, degrees: rolled },
        lowerHalf,
        moving(
          { x: r, degrees: through([opens, 0], [opens + 32, 118, 'springing']) },
          place(-r, 0, 1, upperHalf),
        ),
      ),
    ),
  ],
};
