import { useCallback, useSyncExternalStore } from 'react';
import type { DrawnBox } from '../../definition/drawnBox';
import { useScreenPlan } from './screenPlan';

/** Where a drawn instance stands; undefined before the first layout and outside of any. */
export function useDrawnBox(pushId: string): DrawnBox | undefined {
  const boxes = useScreenPlan()?.boxes;
  const subscribe = useCallback(
    (watcher: () => void) => boxes?.watch(pushId, watcher) ?? (() => {}),
    [boxes, pushId],
  );
  const read = () => boxes?.boxOf(pushId);
  return useSyncExternalStore(subscribe, read, read);
}
