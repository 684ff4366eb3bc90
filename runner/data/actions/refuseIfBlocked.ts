import { verifyActionBlocked } from '../services/records';
import { getActionsBlockedMessage } from '../store/data';
import type { StoreState } from '../store/state';
import { denyAction } from '../store/toasts';
import type { ActionRun } from './startRun';
import { getMainDatasourceId } from '../pure/getMainDatasourceId';

/**
 * The service can block navigations and links. Each one obeys its last answer and asks for a new one.
 * Says whether the action was refused.
 */
export function refuseIfBlocked(state: StoreState, { dispatch, context }: ActionRun): boolean {
  const datasourceId = getMainDatasourceId(context.getApp());
  if (datasourceId) {
    void dispatch(verifyActionBlocked(context.getBaseURL(), { datasourceId })).then(reply => {
      if (!reply.ok) console.error('ACTION BLOCKED:', reply.failure);
    });
  }
  const message = getActionsBlockedMessage(state);
  if (message === null) return false;
  dispatch(denyAction(message));
  return true;
}
