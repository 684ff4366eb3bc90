import { useCallback } from 'react';
import { useRunnerContext } from '../../../context/runnerContext';
import { getScreenPushTree } from '../../../data/store/pushTreeMap';
import { distanceFromTop } from '../../../layout/screenDesign';
import { useScreenPlan } from '../../../objects/placing/screenPlan';

/** Stays free above the place that is scrolled to; the screen's bars lie there. */
const ABOVE = 112;

/** Scrolls to what stands in the object at this distance from its top. */
export function useRevealing(objectId: string): (y: number) => void {
  const { scrollTo, screenKey, getStore } = useRunnerContext();
  const node = useScreenPlan()?.design.nodes.get(objectId);
  return useCallback(
    y => {
      if (!node) return;
      const { nodes } = getScreenPushTree(getStore().getState(), screenKey);
      scrollTo(Math.max(0, distanceFromTop(node, nodes) + y - ABOVE));
    },
    [getStore, node, screenKey, scrollTo],
  );
}
