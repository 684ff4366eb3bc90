/*
 * Builds the lottery drum from a simulation of its balls. One crank track turns both the drawn
 * planks and the simulated wall, so balls and drum agree. The simulated positions become tracks
 * with few keys, and the ball that was let out gets further keys for its drop into the tray.
 * Layers run from the stand over the balls to the crank, whose ring of planks covers the balls'
 * way out.
 */
import { colour, mix } from '../parts/palette';
import { box, circle, flat, group, line, shadow, solid } from '../parts/shapes';
import { layer, type Animation, type Layer } from './animation';
import { through, valueAt } from './movement';
import { tracing } from './tracing';
import { tumble } from './tumble';

/**
 * The simulation counts in frames too, so another frame rate would also change how fast the balls
 * fall.
 */
const frames = 72;
const middle = { x: 150, y: 114 };
const windowRadius = 70;
const ballRadius = 13;

const crankTurn = through([4, 0], [41, -360]);
/**
 * After the turn has ended at 41, when the dark slot in the planks is back at the bottom.
 */
const opens = 43;

/** One of eight around the window. */
function plank(i: number): string {
  // Half a step back centres plank 0 at the top: its corners lie at −22.5 and 22.5 degrees.
  const corner = (step: number, r: number) => {
    const angle = ((step - 0.5) * Math.PI) / 4;
    return `${(r * Math.sin(angle)).toFixed(1)} ${(-r * Math.cos(angle)).toFixed(1)}`;
  };
  const arc = `A${windowRadius} ${windowRadius} 0 0 0 ${corner(i, windowRadius)}`;
  // Straight along the outside, then back along the window's arc, so that the planks leave a round
  // opening.
  return `M${corner(i, 104)}L${corner(i + 1, 104)}L${corner(i + 1, windowRadius)}${arc}Z`;
}

/** The drum turns with its crank, and the balls lie behind it. */
const crank = group(
  flat([0, 2, 4, 6].map(plank).join(''), mix(colour.honey, colour.copper, 0.16)),
  flat([1, 3, 5, 7].map(plank).join(''), mix(colour.honey, colour.white, 0.16)),
  line(circle(0, 0, windowRadius), colour.copper, 3),
  flat(box(-17, 90, 34, 7, 2), colour.walnut),
  solid(box(-5, -52, 10, 58, 5), colour.walnut, 2),
  flat(circle(0, 0, 10), colour.copper),
  flat(circle(0, -48, 11), colour.vermilion),
);

const trayTop = 143;
const stand = group(
  shadow(0, 166, 210),
  line('M0 0L-78 160M0 0L78 160', colour.chestnut, 12),
  solid(box(-98, 154, 196, 12, 4), colour.chestnut, 3),
  solid(box(-56, trayTop, 112, 12, 5), colour.rouge, 3),
);

/**
 * The height of the ball's centre at rest: 114 + 143 + 3 − 13 = 247, which sinks the ball 3 points
 * below the tray's upper edge.
 */
const lies = middle.y + trayTop + 3 - ballRadius;
/** Out of the hole and into the tray. */
const falling = through(
  [opens + 7, lies, 'falling'],
  [opens + 10, lies - 11, 'slowing'],
  [opens + 13, lies, 'falling'],
  [opens + 15, lies - 3, 'slowing'],
  [opens + 17, lies, 'falling'],
);
/**
 * Starts where the ball left the drum, so it drops straight down before it rolls 26 points to the
 * right.
 */
const rollingAside = (x: number) => through([opens + 7, x], [opens + 22, x + 26, 'slowing']);

const greens = [colour.sage, colour.moss, mix(colour.moss, colour.sage, 0.5)];

const drum = {
  r: windowRadius,
  // The track is in degrees, the simulation in radians.
  turned: (frame: number) => (valueAt(crankTurn, frame) * Math.PI) / 180,
  opens,
};

const balls = tumble(10, ballRadius, drum, frames).map((path, i): Layer => {
  const x = tracing(path.map(spot => middle.x + spot.x));
  const y = tracing(path.map(spot => middle.y + spot.y));
  // A ball let out at 43 has positions for frames 0 to 42 only, while the others have all 72. Its
  // further keys start at 50, after its last traced one.
  const isOut = path.length < frames;
  return layer(
    `ball ${i + 1}`,
    isOut ? { x: [...x, ...rollingAside(x.at(-1)!.value)], y: [...y, ...falling] } : { x, y },
    solid(circle(0, 0, ballRadius), greens[i % greens.length]!, 3.5),
  );
});

/** The drum turns once, the balls tumble, and one rolls out: nobody can tell yet what it brings. */
export const lotteryDraw: Animation = {
  name: 'lottery-draw',
  framesPerSecond: 24,
  frames,
  still: frames - 1,
  layers: [
    layer('stand', middle, stand),
    // Lit from the upper left, a hollow thing is darker there.
    layer('inside', middle, solid(circle(0, 0, windowRadius), colour.linen, -6)),
    ...balls,
    layer('crank', { ...middle, degrees: crankTurn }, crank),
  ],
};
