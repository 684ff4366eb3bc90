import { useCallback, useSyncExternalStore } from 'react';
import type { Place } from '../../definition/place';
import { useScreenPlan } from './screenPlan';

/** Where a drawn instance stands; undefined before the first layout and outside of any. */
export function usePlace(pushId: string): Place | undefined {
  const places = useScreenPlan()?.places;
  const subscribe = useCallback(
    (watcher: () => void) => places?.watch(pushId, watcher) ?? (() => {}),
    [places, pushId],
  );
  const read = () => places?.placeOf(pushId);
  return useSyncExternalStore(subscribe, read, read);
}
