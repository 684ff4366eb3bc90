import sql, { type Sql } from 'sql-template-tag';
import type { ListQuery } from '../listQuery';
import { getField, getRelation } from '../schema';
import { column } from '../tables/names';
import { toLowerCase } from './testValue';

const unordered = ['image', 'file', 'location', 'password'];

/** The order of the rows named `row`. Empty values stand last in both directions; equal ones go by their ids. */
export function sortBy(tableId: string, sort: ListQuery['sort'], row: string): Sql {
  const byId = column(row, tableId, 'id');
  const type = sort && getField(tableId, sort.fieldId)?.type;
  const relation = sort && getRelation(tableId, sort.fieldId);
  if (!sort || unordered.includes(type as string) || (relation && relation.type !== 'belongsTo')) return byId;
  const value = column(row, tableId, sort.fieldId);
  const key = type === 'text' ? sql`nullif(${toLowerCase(value)}, '') collate "C"` : value;
  return sql`${key} ${sort.descending ? sql`desc` : sql`asc`} nulls last, ${byId}`;
}
