import { tables } from '../../app/schema';
import type { TableName } from '../records/schema';
import type { Store } from '../storage/store';

export const isTableName = (name: string): name is TableName => Object.hasOwn(tables, name);

/** The records of a table as they are stored, with the names of their fields; no passwords. */
export function getNamedRecords(store: Store, name: TableName) {
  const fields = Object.entries(tables[name].fields).filter(([, { kind }]) => kind !== 'password');
  return [...store.rows(tables[name].id).values()].map(row => ({
    id: row.id,
    created_at: row.createdAt,
    updated_at: row.updatedAt,
    ...Object.fromEntries(fields.map(([fieldName, { id }]) => [fieldName, row.fields[id] ?? null])),
  }));
}
