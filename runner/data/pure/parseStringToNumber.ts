/** What a person typed or the service sent, read as a number; NaN where it is none. */
export function parseStringToNumber(value: unknown): number {
  if (typeof value === 'number') return value;
  if (typeof value !== 'string') return NaN;
  // Japanese keyboards also write digits in full width.
  const text = value.normalize('NFKC').trim();
  return text === '' ? NaN : Number(text);
}
