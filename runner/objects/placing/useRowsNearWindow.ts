import { useMemo, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { useRunnerContext } from '../../context/RunnerContextLayer';
import { getScreenPushTree } from '../../data/store/pushTreeMap';
import type { StoreState } from '../../data/store/state';
import type { StoredRecord } from '../../definition/record';
import { getRowPushId } from '../../layout/pushIds';
import { distanceFromTop } from '../../layout/screenDesign';
import { useScreenPlan } from './screenPlan';

interface PlacedRow {
  readonly record: StoredRecord;
  readonly index: number;
  /** The distance from the top of the list. */
  readonly y: number;
  readonly height: number;
}

const everywhere = { top: -Infinity, bottom: Infinity };
const follow = { read: () => everywhere, subscribe: () => () => {} };

/**
 * The rows of a list that are on show or nearly so, in their places. A list tells its records by
 * `setListItems` first; a list within a row shows all of its own.
 */
export function useRowsNearWindow(
  listPushId: string,
  records: readonly StoredRecord[],
): readonly PlacedRow[] {
  const { screenKey } = useRunnerContext();
  const plan = useScreenPlan();
  const list = plan?.design.nodes.get(listPushId);
  const scroll = (list && plan?.scrollWindow) ?? follow;
  const near = useSyncExternalStore(scroll.subscribe, scroll.read, scroll.read);
  const places = useSelector((state: StoreState) => getScreenPushTree(state, screenKey).nodes);

  return useMemo(() => {
    const listTop = list ? distanceFromTop(list, places) : 0;
    return records.flatMap((record, index) => {
      const place = places[getRowPushId(listPushId, record.id)];
      if (!place) return [];
      const top = listTop + place.y;
      const isNear = top <= near.bottom && top + place.height >= near.top;
      return isNear ? [{ record, index, y: place.y, height: place.height }] : [];
    });
  }, [list, listPushId, near, places, records]);
}
