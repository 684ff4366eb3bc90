import {
  getEntryTest,
  type ColumnFilter,
  type ColumnFilterEntry,
} from '../../runner/data/bindings/columnFilter';
import type { ComparedType } from '../../runner/data/bindings/conditions';
import type { RelationFilter } from '../../runner/data/bindings/dependencies/dependency';
import type { Row } from '../storage/row';
import type { ListQuery } from './listQuery';
import type { Reader } from './reader';
import { getField } from './schema';

type RowTest = (row: Row) => boolean;

/** The records that a list call asks for, in its order. */
export function listRecords(reader: Reader, tableId: string, query: ListQuery): Row[] {
  const rows = query.from ? follow(reader, tableId, query.from) : reader.list(tableId);
  const chosen = rows.filter(toTest(reader, tableId, query.columnFilter));
  return sort(reader, chosen, query.sort).slice(query.offset, query.offset + query.limit);
}

function follow(reader: Reader, tableId: string, { tableId: startId, id, path }: RelationFilter): Row[] {
  const start = reader.find(startId, Number(id));
  const reached = path.reduce<readonly Row[]>(
    (rows, fieldId) =>
      [...new Set(rows.flatMap(row => reader.getRelated(row, fieldId)))].filter(reader.mayRead),
    start && reader.mayRead(start) ? [start] : [],
  );
  return reached.filter(row => row.tableId === tableId).sort((a, b) => a.id - b.id);
}

function toTest(reader: Reader, tableId: string, filter: ColumnFilter): RowTest {
  if (!filter.length) return () => true;
  const groups = filter.map(group => group.map(entry => toEntryTest(reader, tableId, entry)));
  return row => groups.some(group => group.every(test => test(row)));
}

function toEntryTest(reader: Reader, tableId: string, entry: ColumnFilterEntry): RowTest {
  const { field } = entry;
  if (typeof field === 'string') {
    const test = getEntryTest(entry, getType(tableId, field));
    return row => test(reader.getValue(row, field));
  }
  const test = getEntryTest(entry, getType(field.targetTable, field.id));
  return row => {
    const related = reader.getRelated(row, field.mainFieldId).filter(reader.mayRead);
    return related.length ? related.some(other => test(reader.getValue(other, field.id))) : test(undefined);
  };
}

function getType(tableId: string, fieldId: string): ComparedType {
  if (fieldId === 'id') return 'number';
  if (fieldId === 'created_at' || fieldId === 'updated_at') return 'date';
  return getField(tableId, fieldId)?.type ?? 'text';
}

/** Empty values stand last in both directions; equal ones keep the order of their ids. */
function sort(reader: Reader, rows: Row[], order: ListQuery['sort']): Row[] {
  if (!order) return rows;
  const keyed = rows.map(row => ({ row, key: toSortKey(reader.getValue(row, order.fieldId)) }));
  const direction = order.descending ? -1 : 1;
  keyed.sort(({ key: a }, { key: b }) => {
    if (a === b) return 0;
    if (a === null) return 1;
    if (b === null) return -1;
    return a < b ? -direction : direction;
  });
  return keyed.map(({ row }) => row);
}

function toSortKey(value: unknown): string | number | null {
  if (typeof value === 'number') return value;
  if (typeof value === 'boolean') return Number(value);
  return typeof value === 'string' && value !== '' ? value.toLowerCase() : null;
}
