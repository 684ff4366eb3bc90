import { useMemo, useSyncExternalStore } from 'react';
import { useRunnerContext } from '../../context/runnerContext';
import { getScreenPushTree } from '../../data/store/pushTreeMap';
import type { StoredRecord } from '../../definition/record';
import { getRowPushId } from '../../layout/pushIds';
import { distanceFromTop, isInBody } from '../../layout/screenDesign';
import { useScreenPlan } from './screenPlan';
import { useStoreState } from '../../context/useStoreState';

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
  const near = useSyncExternalStore(scroll.subscribe, scroll.read, scroll.read);
  const boxes = useStoreState(state => getScreenPushTree(state, screenKey).nodes);

  return useMemo(() => {
    const listTop = list ? distanceFromTop(list, boxes) : 0;
    return records.flatMap((record, index) => {
      const box = boxes[getRowPushId(listPushId, record.id)];
      if (!box) return [];
      const top = listTop + box.y;
      const isNear = top <= near.bottom && top + box.height >= near.top;
      return isNear ? [{ record, index, y: box.y, height: box.height }] : [];
    });
  }, [list, listPushId, near, boxes, records]);
}
