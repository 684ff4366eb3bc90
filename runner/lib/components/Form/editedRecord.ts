import type { RunnerContext } from '../../../context/runnerContext';
import { getObjectBinding } from '../../../data/bindings/evaluate';
import { isExternalCollection } from '../../../data/bindings/externalCollections';
import { hasArrived } from '../../../data/bindings/presence';
import { getCurrentUserId } from '../../../data/bindings/selectors';
import { toFlat } from '../../../data/pure/recordPaths';
import { waitUntil } from '../../../data/pure/timing';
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

/** How long a submitted form waits for its record. */
const TIMEOUT = 10_000;

/** The record that the form edits, as soon as it is there; nothing when it can't be had. */
export async function findRecord(
  form: FormObject,
  runner: RunnerContext,
  isLoading: () => boolean,
): Promise<StoredRecord | undefined> {
  const read = () =>
    toWholeRecord(getObjectBinding(runner.getStore().getState(), form, runner, true), form, runner);
  await waitUntil(() => read() !== undefined || !isLoading(), TIMEOUT);
  return read();
}

/** The form edits the member's own record, but nobody is signed in. */
export function isForNobody({ dataBinding }: FormObject, runner: RunnerContext): boolean {
  const source = dataBinding?.source;
  return (
    source?.type === 'data' &&
    source.selector?.type === 'CURRENT_USER_SELECTOR' &&
    getCurrentUserId(runner.getStore().getState(), source.datasourceId) === undefined
  );
}
