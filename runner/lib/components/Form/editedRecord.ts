import type { RunnerContext } from '../../../context/runnerContext';
import { getObjectBinding } from '../../../data/bindings/evaluate';
import { isExternalCollection } from '../../../data/bindings/externalCollections';
import { getCurrentUserId } from '../../../data/bindings/selectors';
import { isRecord, toFlat } from '../../../data/pure/recordPaths';
import { sleep } from '../../../data/pure/timing';
import type { StoredRecord } from '../../../definition/record';
import type { FormObject } from './fields';

/** The record once all of it has arrived; before that, its id or a change made here may be known already. */
export function toWholeRecord(
  value: unknown,
  { attributes: { collection } }: FormObject,
  { getDatasources }: Pick<RunnerContext, 'getDatasources'>,
): StoredRecord | undefined {
  if (!isRecord(value)) return undefined;
  if (isExternalCollection(getDatasources()[collection.datasourceId], collection.tableId)) {
    // An outside service nests its fields; forms name them by dotted paths.
    return Object.keys(value).length > 1 ? ({ ...toFlat(value), id: value.id } as StoredRecord) : undefined;
  }
  return value.created_at === undefined ? undefined : (value as StoredRecord);
}

/** A slow connection gets this much time. */
const PATIENCE = 10_000;

/** The record that the form edits, as soon as it is there; nothing when it can't be had. */
export async function findRecord(
  form: FormObject,
  runner: RunnerContext,
  isLoading: () => boolean,
): Promise<StoredRecord | undefined> {
  const read = () =>
    toWholeRecord(getObjectBinding(runner.getStore().getState(), form, runner, true), form, runner);
  const end = Date.now() + PATIENCE;
  while (!read() && isLoading() && Date.now() < end) await sleep(50);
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
