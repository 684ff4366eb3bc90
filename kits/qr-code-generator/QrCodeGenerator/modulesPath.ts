import encodeQR from 'qr';

/** Scanners need this many empty modules around a code. */
const QUIET = 4;

/** The dark modules of a text's QR code as one path, and how many modules the picture is wide. */
export function modulesPath(text: string): { readonly path: string; readonly width: number } {
  const modules = encodeQR(text, 'raw', { ecc: 'medium', border: QUIET });
  const rows = modules.map(row => row.map(Number).join(''));
  const path = rows.flatMap((row, y) =>
    [...row.matchAll(/1+/g)].map(({ index, 0: { length } }) => `M${index} ${y}h${length}v1h${-length}z`),
  );
  return { path: path.join(''), width: modules.length };
}
