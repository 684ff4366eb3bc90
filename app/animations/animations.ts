import type { Animations } from '../../kits/lottie/Lottie/manifest';

/**
 * The animations built into the app, by the names that screens use for them: `lottie('waiting')`. Each is loaded when
 * it is first drawn. Drawn by tools/drawing/animations/animate.ts.
 */
export const animations = {
  /** Over and over. */
  waiting: () => import('./waiting.json'),
  done: () => import('./done.json'),
  bonus: () => import('./bonus.json'),
  /** Turns for 3 seconds; nobody can tell yet how it ends. */
  lotteryDraw: () => import('./lottery-draw.json'),
  /** Over and over, once or twice at the top of a page. */
  lotteryWon: () => import('./lottery-won.json'),
  lotteryMissed: () => import('./lottery-missed.json'),
} satisfies Animations;
