/** Round figures for the axis of whole numbers, from 0 to the highest one or just above it. */
export function toTicks(highest: number): readonly number[] {
  const least = Math.max(1, highest / 4);
  const power = 10 ** Math.floor(Math.log10(least));
  const step = [1, 2, 5, 10].map(factor => factor * power).find(round => round >= least)!;
  const steps = Math.max(1, Math.ceil(highest / step));
  return Array.from({ length: steps + 1 }, (_, index) => index * step);
}
