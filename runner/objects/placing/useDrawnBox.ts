import { useCallback, useSyncExternalStore } from 'react';
import type { DrawnBox } from '../../definition/drawnBox';
import { useScreenPlan } from './screenPlan';

/** Where a drawn instance stands: null for an empty group, undefined before the first layout. */
export function useDrawnBox(pushId: string): DrawnBox | null | undefined {
  const boxes = useScreenPlan()?.boxes;
  const subscribe = useCallback(
    (watcher: () => void) => boxes?.watch(pushId, watcher) ?? (() => {}),
    [boxes, pushId],
  );
  const read = () => boxes?.boxOf(pushId);
  return useSyncExternalStore(subscribe, read, read);
}
