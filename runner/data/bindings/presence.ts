import type { Binding, BindingSource, Selector, ValueSource } from '../../definition/binding';
import type { StoredRecord } from '../../definition/record';
import { isRecord } from '../pure/recordPaths';
import { isMissing } from '../store/data';
import type { Evaluation } from './evaluation';
import { getSelectedId } from './selectors';
import {
  getFetchedList,
  getParts,
  getRootSource,
  isBinding,
  isFetchedBySelector,
  isRelation,
} from './sources';

/** What has become of the record that a value is read from. */
type Presence =
  | 'here'
  /** There is none to wait for: nobody is signed in, nothing is chosen, or a relation leads nowhere. */
  | 'none'
  /** The screen is fetching it. */
  | 'loading'
  | 'missing';

/** One that is known by its id, or by a change made here, hasn't come from the service yet. */
export const hasArrived = (record: unknown): record is StoredRecord =>
  isRecord(record) && record._meta !== undefined;

/** Worth asking where a value is undefined: what could be read was there. */
export function getPresence(source: BindingSource, evaluation: Evaluation): Presence {
  if (!source.source) return source.dataType === 'object' ? getRootPresence(source, evaluation) : 'here';
  const start = getPresence(source.source, evaluation);
  if (start !== 'here' || !isRelation(source)) return start;
  const related = evaluation.read(source, evaluation);
  if (related === null) return 'none';
  return Array.isArray(related) || hasArrived(related) ? 'here' : 'missing';
}

const mayBeNone: ReadonlySet<Selector['type']> = new Set(['CURRENT_USER_SELECTOR', 'SELECT_VALUE_SELECTOR']);

function getRootPresence(root: BindingSource, evaluation: Evaluation): Presence {
  if (hasArrived(evaluation.read(root, evaluation))) return 'here';
  if (root.type === 'input') return 'none';
  if (root.type !== 'data' || !root.selector) return 'missing';
  const id = getSelectedId(root, root.selector, evaluation);
  if (id === undefined) return mayBeNone.has(root.selector.type) ? 'none' : 'missing';
  const isFetched = isFetchedBySelector(root.selector) && !isMissing(evaluation.state, root.tableId, id);
  return isFetched ? 'loading' : 'missing';
}

type Values = ValueSource | undefined | readonly (ValueSource | undefined)[];

const getPresences = (values: Values, evaluation: Evaluation): readonly Presence[] =>
  getParts(values).flatMap(part => {
    if (evaluation.read(part, evaluation) !== undefined) return [];
    return isBinding(part) ? getBindingPresence(part, evaluation) : getPresence(part, evaluation);
  });

/** A list with a request of its own is loading until it is kept under its binding. */
function getBindingPresence({ source }: Binding, evaluation: Evaluation): Presence {
  const list = getFetchedList(source);
  const start = getPresence(list ? getRootSource(list) : source, evaluation);
  return list && start === 'here' ? 'loading' : start;
}

/** Whether the values aren't known yet, since a record or a list that they are read from is still loading. */
export const areLoading = (values: Values, evaluation: Evaluation): boolean =>
  getPresences(values, evaluation).includes('loading');

/** Whether something of the value is empty only because its record isn't here. */
export const lacksRecord = (value: ValueSource | undefined, evaluation: Evaluation): boolean =>
  getPresences(value, evaluation).some(presence => presence === 'loading' || presence === 'missing');
