/**
 * Turns a BlurHash into cosine waves and sums them up for each pixel. A digit's place in this text
 * is its value in base 83, so the order must stay. The first digit tells how many waves follow,
 * which lets the length be checked before the colours are read. Sums are made in linear light and
 * become sRGB bytes at the very end.
 */
const digits = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

type Colour = readonly [red: number, green: number, blue: number];

/** The pixels of a BlurHash, row by row from the top; null for a text that is none. */
export function decodeBlurHash(hash: string, side: number): readonly Colour[] | null {
  const read = (from: number, to: number) =>
    Array.from(hash.slice(from, to)).reduce((value, digit) => value * 83 + digits.indexOf(digit), 0);
  const size = read(0, 1);
  // A first digit of 9 gives 1 across and 2 down, hence 4 + 2 * 2 = 8 characters.
  const across = (size % 9) + 1;
  const down = Math.floor(size / 9) + 1;
  const isWhole = hash.length === 4 + 2 * across * down;
  // An unknown character would count as -1 in a number, so it is refused here.
  if (!isWhole || Array.from(hash).some(digit => !digits.includes(digit))) return null;

  const strength = (read(1, 2) + 1) / 166;
  const average = read(2, 6);
  const waves: readonly Colour[] = [
    [toLinear(average >> 16), toLinear((average >> 8) & 255), toLinear(average & 255)],
    ...Array.from({ length: across * down - 1 }, (_, index): Colour => {
      // Two digits hold red * 361 + green * 19 + blue.
      const value = read(6 + 2 * index, 8 + 2 * index);
      return [toWave(value / 361, strength), toWave(value / 19, strength), toWave(value, strength)];
    }),
  ];

  const pixels = Array.from({ length: side * side }, (_, index) => index);
  return pixels.map(index => {
    const x = ((index % side) * Math.PI) / side;
    const y = (Math.floor(index / side) * Math.PI) / side;
    const weights = waves.map(
      (_, wave) => Math.cos(x * (wave % across)) * Math.cos(y * Math.floor(wave / across)),
    );
    const channel = (which: 0 | 1 | 2) =>
      toByte(waves.reduce((sum, wave, index) => sum + wave[which] * weights[index]!, 0));
    return [channel(0), channel(1), channel(2)];
  });
}

const toLinear = (byte: number): number => {
  const value = byte / 255;
  return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
};

const toByte = (linear: number): number => {
  // Waves can add up to less than 0 or more than 1, which no byte holds.
  const value = Math.min(1, Math.max(0, linear));
  return Math.round(255 * (value <= 0.0031308 ? value * 12.92 : 1.055 * value ** (1 / 2.4) - 0.055));
};

/** One of 19 steps, finer around nothing. */
function toWave(value: number, strength: number): number {
  // 0 to 18 becomes -1 to 1, with 9 as nothing; squaring drops the sign, so it is put back.
  const step = ((Math.floor(value) % 19) - 9) / 9;
  return Math.sign(step) * step ** 2 * strength;
}
