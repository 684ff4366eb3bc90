import type {
  ApiEndpointSource,
  BindingOptions,
  BindingSource,
  DataSource,
  ParamSource,
} from '../../../definition/binding';
import type { ScreenComponent } from '../../../definition/screen';
import { onceForEach } from '../../pure/onceForEach';
import { getFilterGroups } from '../filters';
import { getReads, type Read } from './reads';
import { isAggregate, isBinding, isFetchedBySelector, isRelation, type ListSource } from '../sources';

/** Records that a screen must have fetched, as far as its definition alone tells. */
export interface RecordNeed {
  /** The binding key under which a fetched list is kept. */
  readonly key?: string | undefined;
  readonly options?: BindingOptions | undefined;
  /** The table, or the one record where the way to the needed records begins. */
  readonly root: Root;
  /** The relations that lead from the root to the needed records. */
  readonly fieldIds: readonly string[];
  /** Set: a list with this filter, order and limit. Absent: the root record. */
  readonly list?: ListSource | undefined;
  readonly isAggregate: boolean;
  /** Relations whose records come along, and relations that are only counted. */
  readonly includes: readonly string[];
  readonly counts: readonly string[];
}

type Root = DataSource | ParamSource | ApiEndpointSource;

export const getRecordNeeds = onceForEach((component: ScreenComponent) => toRecordNeeds(getReads(component)));

/** Rows get their related records with the request of their list, not one by one. */
export function toRecordNeeds(reads: readonly Read[]): readonly RecordNeed[] {
  const rows = reads.map(read => findRowRead(read, reads));
  return reads.flatMap((read, index) => {
    const ofList = rows.flatMap(row => (row?.list === read ? row : []));
    return rows[index] ? [] : (toRecordNeed(read, ofList) ?? []);
  });
}

interface Path {
  readonly root: Root;
  readonly fieldIds: readonly string[];
  /** The last link of the chain whose records are read. */
  readonly end: BindingSource;
}

/** Undefined where no records are read, as with a date or a typed text. */
function getPath(source: BindingSource): Path | undefined {
  let end: BindingSource = source;
  while (!isRelation(end) && end.source) end = end.source;
  const fieldIds: string[] = [];
  let root: BindingSource = end;
  while (isRelation(root)) {
    fieldIds.unshift(root.fieldId);
    root = root.source;
  }
  if (root.type !== 'data' && root.type !== 'param' && root.type !== 'apiEndpoint') return undefined;
  return { root, fieldIds, end };
}

interface RowRead {
  /** The list with a request of its own; undefined where the screen holds none. */
  readonly list: Read | undefined;
  readonly fieldIds: readonly string[];
  readonly isCount: boolean;
}

function findRowRead(read: Read, reads: readonly Read[]): RowRead | undefined {
  const path = getPath(read.source);
  const selector = path?.root.type === 'data' ? path.root.selector : undefined;
  if (!path || selector?.type !== 'LIST_ITEM_SELECTOR') return undefined;
  const { listObjectId } = selector;
  const list = reads.find(({ key, bindingId }) => key === listObjectId || bindingId === listObjectId);
  const outer = list && findRowRead(list, reads);
  if (outer) return { list: outer.list, fieldIds: [...outer.fieldIds, ...path.fieldIds], isCount: false };
  const isCount = read.source.type === 'count' && path.fieldIds.length === 1 && !getFilter(path.end).length;
  return { list, fieldIds: path.fieldIds, isCount };
}

const getFilter = (source: BindingSource) =>
  source.type === 'data' || isRelation(source) ? getFilterGroups(source.options?.filter).flat() : [];

function toRecordNeed(read: Read, rows: readonly RowRead[]): RecordNeed | undefined {
  const path = getPath(read.source);
  if (!path) return undefined;
  const { root, fieldIds, end } = path;
  const selector = root.type === 'data' ? root.selector : undefined;
  if (selector && !isFetchedBySelector(selector)) return undefined;

  const isRelatedList = isRelation(end) && end.dataType === 'list' && read.source.type !== 'autosave';
  const isTable = root.type === 'apiEndpoint' || (root.type === 'data' && !selector);
  const list = isRelatedList ? end : isTable ? root : undefined;
  const filtered = list ? getFilter(list).map(({ fieldId }) => getFieldPath(fieldId)) : [];
  const included = [
    isRelatedList ? [] : fieldIds,
    ...filtered,
    ...rows.flatMap(row => (row.isCount ? [] : [row.fieldIds])),
  ];
  return {
    key: read.key,
    options: read.options,
    root,
    fieldIds,
    list,
    isAggregate: isAggregate(read.source),
    includes: [...new Set(included.filter(ids => ids.length).map(ids => ids.join('.')))],
    counts: [...new Set(rows.flatMap(row => (row.isCount ? row.fieldIds : [])))],
  };
}

/** The relations by which a filter looks beyond the listed records. */
const getFieldPath = (fieldId: unknown): readonly string[] =>
  isBinding(fieldId) ? (getPath(fieldId.source)?.fieldIds ?? []) : [];
