import type { LottieDocument } from './manifest';

/** How far the animation is, from 0 to 1, at the frame that tells it all: the one marked so, or the last. */
export function restingProgress({ ip, op, markers = [] }: LottieDocument): number {
  const frame = markers.find(({ cm }) => cm === 'reduced motion')?.tm ?? op - 1;
  return (frame - ip) / (op - ip);
}
