import { ownFields, type Datasource, type ScalarType } from '../../definition/schema';
import { isRecord, type PlainRecord } from '../pure/recordPaths';
import type { ComparedType } from './conditions';

/** The record's value for a field; of a list of records, the first one's. The row of a table may hold it in a cell. */
export function getFieldValue(record: unknown, fieldId: string): unknown {
  if (typeof record !== 'object' || record === null) return undefined;
  const { [fieldId]: value, cells } = record as PlainRecord;
  if (value !== undefined) return value;
  if (Array.isArray(record)) return getFieldValue(record[0], fieldId);
  const isCell = (cell: unknown): cell is PlainRecord => isRecord(cell) && cell.fieldId === fieldId;
  return Array.isArray(cells) ? cells.find(isCell)?.value : undefined;
}

const ownTypes: Readonly<Record<string, ScalarType>> = ownFields;

export function getFieldType(
  datasource: Datasource | undefined,
  tableId: string | undefined,
  fieldId: string,
): ComparedType {
  const table = tableId === undefined ? undefined : datasource?.tables?.[tableId];
  return table?.fields[fieldId]?.type ?? ownTypes[fieldId] ?? 'text';
}
