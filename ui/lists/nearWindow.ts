import { useSyncExternalStore } from 'react';
import type { NearWindow } from '../../runner/definition/kit';

type Stretch = ReturnType<NearWindow['read']>;

const everywhere: Stretch = { top: -Infinity, bottom: Infinity };
const all: NearWindow = { read: () => everywhere, subscribe: () => () => {} };

/** Which stretch of a list is on show or nearly so; without a window to follow, all of it. */
export const useStretch = ({ read, subscribe }: NearWindow = all): Stretch =>
  useSyncExternalStore(subscribe, read, read);

export const isNear = ({ top, bottom }: Stretch, y: number, height: number): boolean =>
  y <= bottom && y + height >= top;

/** Of parts that follow one another, which are near, and how much room those before and after them take. */
export function findNear(near: Stretch, sizes: readonly number[]) {
  let [first, before, size] = [0, 0, 0];
  while (first < sizes.length && before + sizes[first]! < near.top) before += sizes[first++]!;
  let end = first;
  while (end < sizes.length && isNear(near, before + size, sizes[end]!)) size += sizes[end++]!;
  return { first, end, before, after: sizes.slice(end).reduce((sum, next) => sum + next, 0) };
}
