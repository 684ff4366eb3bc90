import sql, { join, type Sql, type Value } from 'sql-template-tag';
import type { Query } from '../../storage/database';
import { getRelation } from '../schema';
import { getColumnName, joinTable, named, table } from '../tables/names';
import type { StoredValues } from './readValues';

/** The times of one record always grow, also within a millisecond: the app tells by them which answer is newer. */
export const touched = sql`updated_at = greatest(now(), updated_at + interval '1 millisecond')`;

const toColumn = (tableId: string, fieldId: string) => named(getColumnName(tableId, fieldId));

function separate(tableId: string, values: StoredValues) {
  const entries = Object.entries(values);
  const isList = ([fieldId]: (typeof entries)[number]) =>
    getRelation(tableId, fieldId)?.type === 'manyToMany';
  return {
    own: entries.filter(entry => !isList(entry)) as (readonly [fieldId: string, value: Value])[],
    lists: entries.filter(isList) as (readonly [fieldId: string, ids: readonly number[]])[],
  };
}

/**
 * Makes a record, and gives its id. With the mark of a request that has made one already, it gives that one's,
 * and makes none: the answer never reached the app.
 */
export async function createRecord(
  query: Query,
  tableId: string,
  values: StoredValues,
  madeBy: string | null = null,
): Promise<number> {
  const { own, lists } = separate(tableId, values);
  const columns = [sql`made_by`, ...own.map(([fieldId]) => toColumn(tableId, fieldId))];
  const [made] = await query<{ id: number }>(sql`
    insert into ${table(tableId)} (${join(columns)}) values (${join([madeBy, ...own.map(([, value]) => value)])})
    on conflict (made_by) do nothing returning id`);
  if (made) {
    for (const [fieldId, ids] of lists) await fillList(query, joinTable(tableId, fieldId), made.id, ids);
    return made.id;
  }
  const [earlier] = await query<{ id: number }>(
    sql`select id from ${table(tableId)} where made_by = ${madeBy}`,
  );
  return earlier!.id;
}

export async function updateRecord(query: Query, tableId: string, id: number, values: StoredValues) {
  if (!Object.keys(values).length) return;
  const { own, lists } = separate(tableId, values);
  const changes = own.map(([fieldId, value]) => sql`${toColumn(tableId, fieldId)} = ${value}`);
  await query(sql`update ${table(tableId)} set ${join([touched, ...changes])} where id = ${id}`);
  for (const [fieldId, ids] of lists) {
    const links = joinTable(tableId, fieldId);
    await query(sql`delete from ${links} where from_id = ${id}`);
    await fillList(query, links, id, ids);
  }
}

/** In the order given. */
const fillList = (query: Query, links: Sql, id: number, others: readonly number[]) =>
  query(sql`
    insert into ${links} (from_id, to_id)
    select ${id}::int, other::int
    from json_array_elements_text(${JSON.stringify(others)}) with ordinality given(other, place) order by place
    on conflict do nothing`);
