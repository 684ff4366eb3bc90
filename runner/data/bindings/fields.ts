import type { Datasource } from '../../definition/schema';
import type { PlainRecord } from '../pure/recordPaths';
import type { ComparedType } from './conditions';

/** The record's value for a field; of a list of records, the first one's. */
export function getFieldValue(record: unknown, fieldId: string): unknown {
  if (typeof record !== 'object' || record === null) return undefined;
  const value = (record as PlainRecord)[fieldId];
  return value === undefined && Array.isArray(record) ? getFieldValue(record[0], fieldId) : value;
}

/** Every table has these without listing them. */
const ownFields: Readonly<Record<string, ComparedType>> = {
  id: 'number',
  created_at: 'date',
  updated_at: 'date',
};

export function getFieldType(
  datasource: Datasource | undefined,
  tableId: string | undefined,
  fieldId: string,
): ComparedType {
  const table = tableId === undefined ? undefined : datasource?.tables?.[tableId];
  return table?.fields[fieldId]?.type ?? ownFields[fieldId] ?? 'text';
}
