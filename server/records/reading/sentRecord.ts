import sql, { join, raw, type Sql } from 'sql-template-tag';
import type { Requester } from '../../sessions/sessions';
import { getRelation } from '../schema';
import { column, named } from '../tables/names';
import type { Includes } from './includes';
import { getOwnFields } from './ownFields';
import { getLinks, getRelated, type Relation } from './relations';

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

/**
 * Of a single record that the requester may not see, others may still tell that they lead to it. A list leaves such
 * records out: thousands of members may have used a coupon, and each only looks for themselves.
 */
function toIncluded(requester: Requester, relation: Relation, includes: Includes): Sql {
  const { row, tableId, fieldId, type } = relation;
  const other = `${row}o`;
  const related = getRelated(requester, relation, other);
  const sent = toSent(requester, type.tableId, other, includes);
  if (type.type === 'belongsTo') {
    const id = column(row, tableId, fieldId);
    return sql`coalesce((select row_to_json(sent) from (select ${sent} from ${related}) sent), to_json(${id}))`;
  }
  return sql`(select coalesce(json_agg((select sent from (select ${sent}) sent) order by ${getLinks(relation).order}), '[]')
    from ${related})`;
}

function toCount(relation: Relation): Sql {
  const { row, tableId, fieldId, type } = relation;
  if (type.type === 'belongsTo') return sql`num_nonnulls(${column(row, tableId, fieldId)})`;
  const { from, where } = getLinks(relation);
  return sql`(select count(*) from ${from} where ${where})`;
}
