import { useDeferredValue, useMemo, useSyncExternalStore } from 'react';
import { isNear, useStretch } from '../../../../ui/lists/nearWindow';
import type { DrawnRow } from '../../../context/baseProps';
import { useRunnerContext } from '../../../context/runnerContext';
import { getScreenPushTree } from '../../../data/store/pushTreeMap';
import type { DrawnBox } from '../../../definition/drawnBox';
import type { StoredRecord } from '../../../definition/record';
import { getRowPushId } from '../../../layout/pushIds';
import { distanceFromTop, isInBody } from '../../../layout/screenDesign';
import { useScreenPlan } from '../../../objects/placing/screenPlan';

/**
 * The rows of a list that are near the window, and where they stand. The layout knows them by `setListItems`. A list
 * within a row, or in the fixed layer, shows all of its own.
 */
export function usePlacedRows(
  listPushId: string,
  records: readonly StoredRecord[],
): readonly (DrawnRow & DrawnBox)[] {
  const { getStore, screenKey } = useRunnerContext();
  const { subscribe, getState } = getStore();
  const plan = useScreenPlan();
  const list = plan?.design.nodes.get(listPushId);
  const scrolls = plan && list && isInBody(plan.design, list);
  const readBoxes = () => getScreenPushTree(getState(), screenKey).nodes;
  const boxes = useSyncExternalStore(subscribe, readBoxes, readBoxes);
  // The next rows are drawn bit by bit between the frames: they aren't in sight yet.
  const near = useDeferredValue(useStretch(scrolls ? plan.scrollWindow : undefined));
  return useMemo(() => {
    const listTop = list ? distanceFromTop(list, boxes) : 0;
    return records.flatMap((record, index) => {
      const box = boxes[getRowPushId(listPushId, record.id)];
      return box && isNear(near, listTop + box.y, box.height) ? [{ record, index, ...box }] : [];
    });
  }, [boxes, list, listPushId, near, records]);
}
