import sql, { join, raw, type Sql } from 'sql-template-tag';
import type { Requester } from '../../sessions/sessions';
import { getRelation } from '../schema';
import { column, named, table } from '../tables/names';
import type { Includes } from './includes';
import { mayRead } from './mayRead';
import { getOwnFields } from './ownFields';
import { getLinks, type Relation } from './relations';

/**
 * A row in the form in which it leaves the server, as what stands between "select" and "from". To-many relations
 * come only when asked for.
 */
export function toSent(
  requester: Requester,
  tableId: string,
  row: string,
  includes: Includes = {},
  counts: readonly string[] = [],
): Sql {
  const toRelation = (fieldId: string): Relation => ({
    row,
    tableId,
    fieldId,
    type: getRelation(tableId, fieldId)!,
  });
  const own = [...getOwnFields(tableId, row)].filter(([fieldId]) => !(fieldId in includes));
  return join([
    raw(own.map(([, text]) => text).join()),
    ...Object.entries(includes).map(
      ([fieldId, inner]) => sql`${toIncluded(requester, toRelation(fieldId), inner)} ${named(fieldId)}`,
    ),
    ...[...new Set(counts)]
      .filter(fieldId => getRelation(tableId, fieldId))
      .map(fieldId => sql`${toCount(toRelation(fieldId))} ${named(`${fieldId}_count`)}`),
  ]);
}

/** Of a record that the requester may not see, others may still tell that they lead to it. */
function toIncluded(requester: Requester, relation: Relation, includes: Includes): Sql {
  const { row, tableId, fieldId, type } = relation;
  const other = `${row}o`;
  const toRecord = (id: Sql) => sql`coalesce(
    (select row_to_json(sent) from (
      select ${toSent(requester, type.tableId, other, includes)} from ${table(type.tableId)} ${named(other)}
      where ${named(other, 'id')} = ${id} and ${mayRead(requester, type.tableId, other)}) sent),
    to_json(${id}))`;
  if (type.type === 'belongsTo') return toRecord(column(row, tableId, fieldId));
  const { from, where, id, order } = getLinks(relation);
  return sql`(select coalesce(json_agg(${toRecord(id)} order by ${order}), '[]') from ${from} where ${where})`;
}

function toCount(relation: Relation): Sql {
  const { row, tableId, fieldId, type } = relation;
  if (type.type === 'belongsTo') return sql`num_nonnulls(${column(row, tableId, fieldId)})`;
  const { from, where } = getLinks(relation);
  return sql`(select count(*) from ${from} where ${where})`;
}
