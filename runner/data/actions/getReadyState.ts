import type { ActionItem } from '../../definition/action';
import { getActionSources } from '../bindings/actionSources';
import { startEvaluation } from '../bindings/evaluate';
import { areLoading } from '../bindings/presence';
import { waitUntil } from '../pure/schedule';
import type { StoreState } from '../store/state';
import { getTraits } from './actionTraits';
import type { ActionRun } from './startRun';

/** How long a tapped action waits for records that are still loading. */
const TIMEOUT = 5_000;

/**
 * The store, once the records that the action reads have arrived; null when they don't. Before anything is written,
 * those that the rest of the list reads must be there as well: it couldn't go on, and what is written stays.
 */
export async function getReadyState(
  action: ActionItem,
  { actions, context }: ActionRun,
): Promise<StoreState | null> {
  const { getState } = context.getStore();
  const waiting = getTraits(action).changesData ? actions.slice(actions.indexOf(action)) : [action];
  const sources = waiting.flatMap(getActionSources).map(({ source }) => source);
  const isReady = () => !areLoading(sources, startEvaluation(getState(), context, true));
  return (await waitUntil(isReady, TIMEOUT)) ? getState() : null;
}
