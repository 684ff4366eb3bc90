import sql, { join, raw, type Sql } from 'sql-template-tag';
import { escapeLiteral } from 'pg';
import { datasourceId } from '../../../app/schema';
import type { Requester } from '../../sessions/sessions';
import { getFields, getRelation, isRelation } from '../schema';
import { column, named, table } from '../tables/names';
import { toDateText, toDayText } from './dateText';
import type { Includes } from './includes';
import { mayRead } from './mayRead';
import { getLinks, type Relation } from './relations';

/**
 * A row in the form in which it leaves the server, as what stands between "select" and "from": no passwords,
 * and to-many relations only when asked for.
 */
export function toSent(
  requester: Requester,
  tableId: string,
  row: string,
  includes: Includes = {},
  counts: readonly string[] = [],
): Sql {
  const id = named(row, 'id');
  const fields = [
    id,
    sql`${toDateText(named(row, 'created_at'))} created_at`,
    sql`${toDateText(named(row, 'updated_at'))} updated_at`,
    sql`json_build_object('datasourceId', ${text(datasourceId)}, 'tableId', ${text(tableId)}, 'id', ${id}) _meta`,
  ];
  for (const [fieldId, { type }] of getFields(tableId)) {
    const name = named(fieldId);
    const value = column(row, tableId, fieldId);
    const inner = includes[fieldId];
    if (isRelation(type)) {
      if (inner) fields.push(sql`${toIncluded(requester, { row, tableId, fieldId, type }, inner)} ${name}`);
      else if (type.type === 'belongsTo') fields.push(sql`${value} ${name}`);
    } else if (type === 'date') fields.push(sql`${toDateText(value)} ${name}`);
    else if (type === 'dateOnly') fields.push(sql`${toDayText(value)} ${name}`);
    else if (type !== 'password') fields.push(sql`${value} ${name}`);
  }
  for (const fieldId of new Set(counts)) {
    const type = getRelation(tableId, fieldId);
    if (type) fields.push(sql`${toCount({ row, tableId, fieldId, type })} ${named(`${fieldId}_count`)}`);
  }
  return join(fields);
}

const text = (constant: string) => raw(escapeLiteral(constant));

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
