import type { RunnerContext } from '../../../context/runnerContext';
import { getObjectBinding } from '../../../data/bindings/evaluate';
import { isExternalCollection } from '../../../data/bindings/externalCollections';
import { hasArrived } from '../../../data/bindings/presence';
import { getCurrentUserId } from '../../../data/bindings/selectors';
import { toFlat } from '../../../data/pure/recordPaths';
import type { StoreState } from '../../../data/store/state';
import type { StoredRecord } from '../../../definition/record';
import type { FormObject } from './fields';

/** The record as the form's fields read it, once it has arrived. */
export function toWholeRecord(
  value: unknown,
  { attributes: { collection } }: FormObject,
  { getDatasources }: Pick<RunnerContext, 'getDatasources'>,
): StoredRecord | undefined {
  if (!hasArrived(value)) return undefined;
  const isExternal = isExternalCollection(getDatasources()[collection.datasourceId], collection.tableId);
  // An external service nests its fields; forms name them by dotted paths.
  return isExternal ? { ...toFlat(value), id: value.id } : value;
}

/** The record that the form edits, once it is there. */
export const getEditedRecord = (
  state: StoreState,
  form: FormObject,
  runner: RunnerContext,
): StoredRecord | undefined => toWholeRecord(getObjectBinding(state, form, runner, true), form, runner);

/** Whether the form has a record to change; a visitor's form of the member's own has none. */
export function editsRecord({ attributes, dataBinding }: FormObject, runner: RunnerContext): boolean {
  if (attributes.reference !== 'record') return false;
  const source = dataBinding?.source;
  const isOwn = source?.type === 'data' && source.selector?.type === 'CURRENT_USER_SELECTOR';
  return !isOwn || getCurrentUserId(runner.getStore().getState(), source.datasourceId) !== undefined;
}
