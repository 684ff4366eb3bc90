import { useMemo } from 'react';
import { Image, StyleSheet } from 'react-native';
import { decodeBlurHash } from './decodeBlurHash';

/** A few pixels are enough: the image view blurs them to the size of its frame. */
const SIDE = 20;

/** What a picture looks like from afar, from the hash that its record holds. */
export function BlurredPreview({ blurHash }: { readonly blurHash: string }) {
  const uri = useMemo(() => toBitmap(blurHash), [blurHash]);
  return uri && <Image source={{ uri }} resizeMode="stretch" style={StyleSheet.absoluteFill} />;
}

/** A picture file that needs no compression: a header, then the rows from the bottom up. */
function toBitmap(blurHash: string): string | null {
  const pixels = decodeBlurHash(blurHash, SIDE);
  if (!pixels) return null;
  const header = new DataView(new ArrayBuffer(54));
  header.setUint16(0, 0x424d);
  header.setUint32(2, 54 + 3 * SIDE * SIDE, true);
  header.setUint32(10, 54, true);
  header.setUint32(14, 40, true);
  header.setUint32(18, SIDE, true);
  header.setUint32(22, SIDE, true);
  header.setUint16(26, 1, true);
  header.setUint16(28, 24, true);
  const rows = Array.from({ length: SIDE }, (_, row) => pixels.slice(row * SIDE, (row + 1) * SIDE)).reverse();
  const bytes = [
    ...new Uint8Array(header.buffer),
    ...rows.flat().flatMap(([red, green, blue]) => [blue, green, red]),
  ];
  return `data:image/bmp;base64,${btoa(String.fromCharCode(...bytes))}`;
}
