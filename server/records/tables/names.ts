import { escapeIdentifier } from 'pg';
import { raw, type Sql } from 'sql-template-tag';
import { tables } from '../../../app/schema';
import { tableNames } from '../schema';

/** The names of app/schema: in there each is the only one of its table. */
const columnNames = new Map<string, string>(
  Object.values(tables).flatMap(({ id, fields }) =>
    Object.entries(fields).map(([name, field]) => [`${id}.${field.id}`, name] as const),
  ),
);

export const getTableName = (tableId: string): string => tableNames.get(tableId) ?? tableId;

/** A record's own columns, such as "id", are named as the app asks for them. */
export const getColumnName = (tableId: string, fieldId: string): string =>
  columnNames.get(`${tableId}.${fieldId}`) ?? fieldId;

/** The table that holds which records a many-to-many field joins. */
export const getJoinTableName = (tableId: string, fieldId: string): string =>
  `${getTableName(tableId)}_${getColumnName(tableId, fieldId)}`;

/** A name as SQL writes it. Several lead from a table, or from a row's name, to a column. */
export const named = (...names: readonly string[]): Sql => raw(names.map(escapeIdentifier).join('.'));

export const table = (tableId: string): Sql => named(getTableName(tableId));

export const column = (row: string, tableId: string, fieldId: string): Sql =>
  named(row, getColumnName(tableId, fieldId));

export const joinTable = (tableId: string, fieldId: string): Sql => named(getJoinTableName(tableId, fieldId));
