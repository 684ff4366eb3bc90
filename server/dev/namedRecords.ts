import sql, { join, type Sql } from 'sql-template-tag';
import { tables } from '../../app/schema';
import { toDateText, toDayText } from '../records/reading/dateText';
import { getField, isRelation, type TableName } from '../records/schema';
import { column, joinTable, named, table } from '../records/tables/names';
import type { Query } from '../storage/database';

export const isTableName = (name: string): name is TableName => Object.hasOwn(tables, name);

/** The records of a table as they are stored, with the names of their fields; no passwords. */
export function readNamedRecords(query: Query, name: TableName): Promise<unknown[]> {
  const { id: tableId, fields } = tables[name];
  const columns = Object.entries(fields)
    .filter(([, { kind }]) => kind !== 'password')
    .map(([fieldName, { id }]) => sql`${toValue(tableId, id)} ${named(fieldName)}`);
  return query(sql`
    select id, ${toDateText(sql`created_at`)} created_at, ${toDateText(sql`updated_at`)} updated_at, ${join(columns)}
    from ${table(tableId)} r order by id`);
}

function toValue(tableId: string, fieldId: string): Sql {
  const type = getField(tableId, fieldId)?.type;
  if (!type) return sql`null`;
  const value = column('r', tableId, fieldId);
  if (type === 'date') return toDateText(value);
  if (type === 'dateOnly') return toDayText(value);
  if (!isRelation(type) || type.type === 'belongsTo') return value;
  return sql`(select coalesce(json_agg(to_id order by position), '[]') from ${joinTable(tableId, fieldId)} where from_id = r.id)`;
}
