const WIDE = /[\u1100-\u11ff\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\ufe30-\ufe4f\uff00-\uff60]/;

/** The font size at which a line fits the width: the one asked for, or less, down to 12. */
export function fittingSize(line: string, size: number, width: number): number {
  const letters = Array.from(line).reduce((sum, letter) => sum + (WIDE.test(letter) ? 1 : 0.65), 0);
  return letters * size <= width ? size : Math.max(12, Math.floor(width / letters));
}
