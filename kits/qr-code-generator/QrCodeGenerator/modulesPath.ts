import { create } from 'qrcode';

/** Scanners need this many empty modules around a code. */
const QUIET = 4;

/** The dark modules of a text's QR code as one path, and how many modules the picture is wide. */
export function modulesPath(text: string): { readonly path: string; readonly width: number } {
  const { size, data } = create(text, { errorCorrectionLevel: 'M' }).modules;
  const rows = Array.from({ length: size }, (_, row) =>
    Array.from(data.slice(row * size, (row + 1) * size), module => (module ? '1' : '0')).join(''),
  );
  const path = rows.flatMap((row, y) =>
    [...row.matchAll(/1+/g)].map(
      ({ index, 0: { length } }) => `M${index + QUIET} ${y + QUIET}h${length}v1h${-length}z`,
    ),
  );
  return { path: path.join(''), width: size + 2 * QUIET };
}
