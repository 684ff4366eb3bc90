import { backdrop } from './backdrop';
import { headline, note, phrase } from './lettering';
import { colour, type Colour } from './palette';
import { box, flat, group, place, type Art } from './shapes';

interface Offer {
  /** What it is for. */
  service: string;
  /** What it gives, large. */
  gain: string;
  remark?: string;
  tint: Colour;
  thing: Art;
  scale?: number;
}

export const couponSize = { width: 359, height: 293 } as const;

/** A coupon's picture; all that matters lies in the middle square, for lists that show it small. */
export function couponCard({ service, gain, remark, tint, thing, scale = 1.35 }: Offer): Art {
  const { width, height } = couponSize;
  const size = gain.length > 6 ? 32 : gain.length > 4 ? 38 : 44;
  return group(
    backdrop(width, height, tint, { x: 180, y: 104, r: 84 }),
    place(180, 104, scale, thing),
    phrase(service, 180, 218, 17, { align: 'middle' }),
    headline(gain, 180, 218 + size + 2, size, { align: 'middle', spacing: 0.02 }),
    remark
      ? group(
          flat(box(48, 26, 22 + remark.length * 12, 26, 13), colour.ink),
          note(remark, 59 + (remark.length * 12) / 2, 43.5, 12, {
            align: 'middle',
            fill: colour.white,
            spacing: 0,
          }),
        )
      : '',
  );
}
