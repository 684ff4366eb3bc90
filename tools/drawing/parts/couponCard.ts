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

/** A coupon's picture; all that matters lies in the middle square, for lists that show it small. */
export function couponCard({ service, gain, tint, thing }: Offer): Art {
  const { width, height } = couponSize;
  const size = gain.length > 6 ? 32 : gain.length > 4 ? 38 : 44;
  return group(
    backdrop(width, height, tint, { x: 180, y: 104, r: 84 }),
    place(180, 104, 1.35, thing),
    phrase(service, 180, 218, 17, { align: 'middle' }),
    headline(gain, 180, 218 + size + 2, size, { align: 'middle', spacing: 0.02 }),
  );
}
