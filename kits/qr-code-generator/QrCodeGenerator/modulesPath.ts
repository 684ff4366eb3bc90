import encodeQR from 'qr';

/** Scanners need this many empty modules around a code. */
const QUIET = 4;
/** The width of the smallest kind of code. */
const SMALLEST = 21 + 2 * QUIET;

/** The dark modules of a text's QR code as one path, and how many modules the picture is wide. */
export function modulesPath(text: string): { readonly path: string; readonly width: number } {
  const encode = (version?: number) => encodeQR(text, 'raw', { ecc: 'medium', border: QUIET, version });
  let modules = encode();
  // It lacks the mark by which scanners read all others from the side.
  if (modules.length === SMALLEST) modules = encode(2);
  const rows = modules.map(row => row.map(Number).join(''));
  const path = rows.flatMap((row, y) =>
    [...row.matchAll(/1+/g)].map(({ index, 0: { length } }) => `M${index} ${y}h${length}v1h${-length}z`),
  );
  return { path: path.join(''), width: modules.length };
}
