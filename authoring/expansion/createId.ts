/** The same text gives the same id: 25 small letters and digits. */
export function createId(text: string): string {
  let [a, b, c, d] = [1779033703, -1150833019, 1013904242, -1521486534];
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    a = b ^ Math.imul(a ^ code, 597399067);
    b = c ^ Math.imul(b ^ code, -1425107063);
    c = d ^ Math.imul(c ^ code, 951274213);
    d = a ^ Math.imul(d ^ code, -1578923117);
  }
  const mixed = [
    Math.imul(c ^ (a >>> 18), 597399067),
    Math.imul(d ^ (b >>> 22), -1425107063),
    Math.imul(a ^ (c >>> 17), 951274213),
    Math.imul(b ^ (d >>> 19), -1578923117),
  ];
  return mixed
    .map(part => (part >>> 0).toString(36).padStart(7, '0'))
    .join('')
    .slice(-25);
}
