import type { BindingSource, DataSource, RelationSource } from '../../definition/binding';
import type { StoredRecord } from '../../definition/record';
import { isRecord } from '../pure/recordPaths';
import { getItemById, getTableData, isMissing } from '../store/data';
import type { StoreState, TableRecords } from '../store/state';
import type { Evaluation } from './evaluation';
import { getFieldValue } from './fields';
import { getFilteredCollection } from './filters';
import { getSelectedId } from './selectors';
import { isRelation } from './sources';
import { onceForEach } from '../pure/onceForEach';

/** The record that the source selects, or the held records of its table. */
export function readData(source: DataSource, evaluation: Evaluation): unknown {
  const { selector, tableId } = source;
  if (!selector) return getFilteredCollection(getHeldRecords(evaluation.state, tableId), source, evaluation);
  if (selector.type === 'LIST_ITEM_SELECTOR')
    return evaluation.tested ?? evaluation.context.getBinding(selector.listObjectId);
  const id = getSelectedId(source, selector, evaluation);
  if (id === undefined) return undefined;
  const record = getItemById(evaluation.state, tableId, id);
  if (record) return record;
  // The id is what is known of the record. It says enough in an action, and before others of the table are there.
  const isAwaited =
    !getHeldRecords(evaluation.state, tableId).length && !isMissing(evaluation.state, tableId, id);
  return evaluation.isAction || isAwaited ? { id } : undefined;
}

const none: readonly StoredRecord[] = [];
const toList = onceForEach((table: TableRecords): readonly StoredRecord[] => Object.values(table));

function getHeldRecords(state: StoreState, tableId: string): readonly StoredRecord[] {
  const table = getTableData(state, tableId);
  return table ? toList(table) : none;
}

/** What a relation field of the parent record leads to. */
export function readRelation(source: RelationSource, evaluation: Evaluation): unknown {
  const related = getFieldValue(evaluation.read(source.source, evaluation), source.fieldId);
  const table = getTableData(evaluation.state, source.tableId);
  if (source.dataType !== 'list') return toHeldRecord(related, table);
  if (!Array.isArray(related)) return undefined;
  return getFilteredCollection(toHeldRecords(related, table), source, evaluation);
}

/** The number of related records, where the service counted them for the parent record. */
export function readRelatedCount(source: BindingSource, evaluation: Evaluation): number | undefined {
  if (!isRelation(source) || source.options?.filter?.length) return undefined;
  const parent = evaluation.read(source.source, evaluation);
  const count = getFieldValue(parent, `${source.fieldId}_count`);
  return typeof count === 'number' ? count : undefined;
}

/** A relation comes as the other record or as its id; the record held in its own table is the latest. */
function toHeldRecord(related: unknown, table: TableRecords | undefined): unknown {
  const id = typeof related === 'object' ? getFieldValue(related, 'id') : related;
  if (typeof id !== 'number' && typeof id !== 'string') return related;
  return table?.[id] ?? related;
}

const toHeldRecords = onceForEach((related: readonly unknown[], table: TableRecords | undefined) =>
  related.map(member => {
    const record = toHeldRecord(member, table);
    return (isRecord(record) ? record : { id: record }) as StoredRecord;
  }),
);
