import { useCallback, useSyncExternalStore } from 'react';
import type { DrawnBox } from '../../definition/drawnBox';
import { useScreenPlan } from './screenPlan';

/** Where a drawn instance stands; undefined before the first layout and outside of any. */
export function useDrawnBox(pushId: string): DrawnBox | undefined {
  const places = useScreenPlan()?.places;
  const subscribe = useCallback(
    (watcher: () => void) => places?.watch(pushId, watcher) ?? (() => {}),
    [places, pushId],
  );
  const read = () => places?.boxOf(pushId);
  return useSyncExternalStore(subscribe, read, read);
}
