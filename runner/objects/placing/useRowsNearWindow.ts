import { useDeferredValue, useMemo, useSyncExternalStore } from 'react';
import { useRunnerContext } from '../../context/runnerContext';
import { useStoreState } from '../../context/useStoreState';
import { getScreenPushTree } from '../../data/store/pushTreeMap';
import type { StoredRecord } from '../../definition/record';
import { getRowPushId } from '../../layout/pushIds';
import { distanceFromTop, isInBody } from '../../layout/screenDesign';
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
 * The rows of a list that are on show or nearly so, and where they stand. A list tells its records by
 * `setListItems` first; a list within a row, or in the fixed layer, shows all of its own.
 */
export function useRowsNearWindow(
  listPushId: string,
  records: readonly StoredRecord[],
): readonly PlacedRow[] {
  const { screenKey } = useRunnerContext();
  const plan = useScreenPlan();
  const list = plan?.design.nodes.get(listPushId);
  const scroll = plan && list && isInBody(plan.design, list) ? plan.scrollWindow : follow;
  // The next rows are drawn bit by bit between the frames: they aren't in sight yet.
  const near = useDeferredValue(useSyncExternalStore(scroll.subscribe, scroll.read, scroll.read));
  const pushIds = useMemo(
    () => records.map(record => getRowPushId(listPushId, record.id)),
    [listPushId, records],
  );

  const boxes = useStoreState(state => getScreenPushTree(state, screenKey).nodes);

  return useMemo(() => {
    const listTop = list ? distanceFromTop(list, boxes) : 0;
    const rows: PlacedRow[] = [];
    for (const [index, record] of records.entries()) {
      const box = boxes[pushIds[index]!];
      if (!box) continue;
      const top = listTop + box.y;
      // No row begins higher than one before it.
      if (top > near.bottom) break;
      if (top + box.height >= near.top) rows.push({ record, index, y: box.y, height: box.height });
    }
    return rows;
  }, [boxes, list, near, pushIds, records]);
}
