import { NAVIGATION_BACK, type ActionItem } from '../../definition/action';
import { getMainDatasourceId } from '../pure/getMainDatasourceId';
import { isTransient } from '../pure/reply';
import { later } from '../pure/schedule';
import { verifyActionBlocked } from '../services/records';
import { getActionsBlockedMessage } from '../store/data';
import type { StoreState } from '../store/state';
import { denyAction } from '../store/toasts';
import { getTraits } from './actionTraits';
import type { ActionRun } from './startRun';

const isWayBack = ({ actionType, options }: ActionItem) =>
  actionType === 'navigate' && options.target === NAVIGATION_BACK;

/**
 * The service can block navigations and links, but not the way back. Each one obeys its last answer and asks for
 * a new one. Says whether the action was refused.
 */
export function refuseIfBlocked(
  action: ActionItem,
  state: StoreState,
  { dispatch, context }: ActionRun,
): boolean {
  if (!getTraits(action).mayBeBlocked || isWayBack(action)) return false;
  const datasourceId = getMainDatasourceId(context.getApp());
  if (datasourceId) {
    const askAgain = async () => {
      const reply = await dispatch(verifyActionBlocked(context.getBaseURL(), { datasourceId }));
      if (!reply.ok && !isTransient(reply.failure)) console.error('ACTION BLOCKED:', reply.failure);
    };
    later(() => void askAgain());
  }
  const message = getActionsBlockedMessage(state);
  if (message === null) return false;
  dispatch(denyAction(message));
  return true;
}
