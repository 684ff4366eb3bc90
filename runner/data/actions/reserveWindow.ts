import { getSingleActionDependencies } from '../bindings/actionValues';
import { getPlainValues } from './actionEntries';
import { getTraits } from './actionTraits';
import type { ActionRun } from './startRun';

/** To be called at the tap: a link that follows on a request gets its window now. Returns how to give it up. */
export function reserveWindow({ actions, context, device }: ActionRun): () => void {
  const request = actions.find(action => !getTraits(action).isInstant);
  const later = request ? actions.slice(actions.indexOf(request)) : [];
  const link = later.find(({ actionType }) => actionType === 'externalLink');
  if (!link) return () => {};
  const [values] = getSingleActionDependencies(context.getStore().getState(), link, context);
  return getPlainValues(values).url ? device.links.reserveWindow() : () => {};
}
