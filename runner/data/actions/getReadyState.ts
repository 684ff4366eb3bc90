import type { ActionItem } from '../../definition/action';
import { getActionSources } from '../bindings/actionSources';
import { startEvaluation } from '../bindings/evaluate';
import { areLoading } from '../bindings/presence';
import { waitUntil } from '../pure/schedule';
import type { StoreState } from '../store/state';
import type { ActionRunContext } from './context';

/** How long a tapped action waits for records that are still loading. */
const TIMEOUT = 5_000;

/** The store, once the records that the action reads have arrived; null when they don't. */
export async function getReadyState(
  action: ActionItem,
  context: ActionRunContext,
): Promise<StoreState | null> {
  const { getState } = context.getStore();
  const sources = getActionSources(action).map(({ source }) => source);
  const isReady = () => !areLoading(sources, startEvaluation(getState(), context, true));
  return (await waitUntil(isReady, TIMEOUT)) ? getState() : null;
}
