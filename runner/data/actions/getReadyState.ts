import type { ActionItem } from '../../definition/action';
import { getActionSources } from '../bindings/actionSources';
import { startEvaluation } from '../bindings/evaluate';
import { areComing } from '../bindings/presence';
import { waitUntil } from '../pure/timing';
import type { StoreState } from '../store/state';
import type { ActionRunContext } from './context';

/** A slow connection gets this much time. Later, the person is elsewhere with their thoughts. */
const PATIENCE = 5_000;

/** The store, once the records that the action reads have arrived; null when they don't. */
export async function getReadyState(
  action: ActionItem,
  context: ActionRunContext,
): Promise<StoreState | null> {
  const { getState } = context.getStore();
  const sources = getActionSources(action).map(({ source }) => source);
  const isReady = () => !areComing(sources, startEvaluation(getState(), context, true));
  return (await waitUntil(isReady, PATIENCE)) ? getState() : null;
}
