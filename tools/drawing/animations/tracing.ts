import { valueAt, type Key } from './movement';

/** In points. */
const tolerance = 1.5;

/** A track past a value for every frame, with no more keys than it takes to stay close to them. */
export function tracing(values: readonly number[]): readonly Key<number>[] {
  const last = values.length - 1;
  const slope = (i: number) => (values[Math.min(i + 1, last)]! - values[Math.max(i - 1, 0)]!) / 2;
  const key = (frame: number, next: number): Key<number> => {
    const [length, change] = [next - frame, values[next]! - values[frame]!];
    const share = (at: number) => (Math.abs(change) < 0.5 ? 1 / 3 : (slope(at) * length) / change / 3);
    const value = values[frame]!;
    return { frame, value, easing: [1 / 3, share(frame), 2 / 3, 1 - share(next)] };
  };
  const needed = (from: number, to: number): Key<number>[] => {
    const piece = [key(from, to), key(to, to)];
    const off = (i: number) => Math.abs(values[i]! - valueAt(piece, i));
    let worst = from;
    for (let i = from + 1; i < to; i++) if (off(i) > off(worst)) worst = i;
    return off(worst) > tolerance ? [...needed(from, worst), ...needed(worst, to)] : piece.slice(0, 1);
  };
  return [...needed(0, last), key(last, last)];
}
