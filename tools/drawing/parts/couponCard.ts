import { backdrop } from './backdrop';
import { headline, phrase } from './lettering';
import type { Colour } from './palette';
import { group, place, type Art } from './shapes';

interface Offer {
  /** What it is for. */
  service: string;
  /** What it gives, large. */
  gain: string;
  tint: Colour;
  thing: Art;
}

export const couponSize = { width: 359, height: 293 } as const;

/** A coupon's picture. All that matters lies in the middle: some pages show 200 of its height, or a square. */
export function couponCard({ service, gain, tint, thing }: Offer): Art {
  const { width, height } = couponSize;
  const size = gain.length > 6 ? 30 : gain.length > 4 ? 34 : 38;
  return group(
    backdrop(width, height, tint, { x: 180, y: 112, r: 60 }),
    place(180, 112, 0.96, thing),
    phrase(service, 180, 194, 15, { align: 'middle' }),
    headline(gain, 180, 198 + size, size, { align: 'middle', spacing: 0.02 }),
  );
}
