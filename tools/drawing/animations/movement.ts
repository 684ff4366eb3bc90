/** The control points of a curve from 0, 0 to 1, 1: time runs to the right, the movement upwards. */
type Easing = readonly [x1: number, y1: number, x2: number, y2: number];

const easing = {
  soft: [0.42, 0, 0.3, 1],
  steady: [0, 0, 1, 1],
  /** Quick at first, then ever slower, like a thing that was thrown up. */
  slowing: [0.2, 0.65, 0.4, 1],
  /** Slow at first, then ever quicker, like a thing that falls. */
  falling: [0.55, 0, 0.85, 0.6],
  /** Goes a little too far and comes back. */
  springing: [0.3, 1.5, 0.6, 1],
} as const satisfies Record<string, Easing>;

export interface Key<Value> {
  readonly frame: number;
  readonly value: Value;
  /** How the movement goes on from here. */
  readonly easing: Easing;
}

/** A value that stays, or that moves from key to key. */
export type Track<Value = number> = Value | readonly Key<Value>[];

/** A value at a frame, and how it is reached. */
type Step<Value> = readonly [frame: number, value: Value, easing?: keyof typeof easing];

export const through = <Value = number>(...steps: readonly Step<Value>[]): readonly Key<Value>[] =>
  steps.map(([frame, value], i) => ({ frame, value, easing: easing[steps[i + 1]?.[2] ?? 'soft'] }));

/** Where a track is at a frame. */
export function valueAt(keys: readonly Key<number>[], frame: number): number {
  const next = keys.findIndex(key => key.frame > frame);
  if (next < 0) return keys.at(-1)!.value;
  const end = keys[next]!;
  const start = keys[next - 1];
  if (!start) return end.value;
  const progress = follow(start.easing, (frame - start.frame) / (end.frame - start.frame));
  return start.value + (end.value - start.value) * progress;
}

function follow([x1, y1, x2, y2]: Easing, time: number): number {
  const on = (a: number, b: number, t: number) => 3 * a * t * (1 - t) ** 2 + 3 * b * t * t * (1 - t) + t ** 3;
  let [low, high] = [0, 1];
  for (let i = 0; i < 20; i++) {
    const middle = (low + high) / 2;
    if (on(x1, x2, middle) < time) low = middle;
    else high = middle;
  }
  return on(y1, y2, low);
}
