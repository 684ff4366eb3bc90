import { useMemo } from 'react';
import type { NearWindow } from '../../definition/kit';
import { distanceFromTop, isInBody } from '../../layout/screenDesign';
import { useRunnerContext } from '../../context/runnerContext';
import { getScreenPushTree } from '../../data/store/pushTreeMap';
import { useScreenPlan } from './screenPlan';

/**
 * Which stretch of an object's own height is on show or nearly so; absent within rows and in the fixed layer,
 * where all of it is drawn.
 */
export function useNearWindow(pushId: string): NearWindow | undefined {
  const { getStore, screenKey } = useRunnerContext();
  const plan = useScreenPlan();
  return useMemo(() => {
    const node = plan?.design.nodes.get(pushId);
    if (!plan || !node || !isInBody(plan.design, node)) return undefined;
    let last = { top: 0, bottom: 0 };
    const read = () => {
      const { top, bottom } = plan.scrollWindow.read();
      const above = distanceFromTop(node, getScreenPushTree(getStore().getState(), screenKey).nodes);
      if (last.top !== top - above || last.bottom !== bottom - above)
        last = { top: top - above, bottom: bottom - above };
      return last;
    };
    return { read, subscribe: plan.scrollWindow.subscribe };
  }, [getStore, plan, pushId, screenKey]);
}
