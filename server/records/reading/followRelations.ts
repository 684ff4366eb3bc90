import sql, { type Sql } from 'sql-template-tag';
import type { RelationFilter } from '../../../runner/data/bindings/dependencies/dependency';
import type { Requester } from '../../sessions/sessions';
import { getRelation } from '../schema';
import { table } from '../tables/names';
import { mayRead } from './mayRead';
import { getRelated } from './relations';

/** The ids of the records to which the path leads from one record, over none that the requester may not see. */
export function followRelations(requester: Requester, { tableId: start, id, path }: RelationFilter): Sql {
  let tableId = start;
  let ids = sql`select r.id from ${table(start)} r where r.id = ${id} and ${mayRead(requester, start, 'r')}`;
  for (const fieldId of path) {
    const type = getRelation(tableId, fieldId)!;
    const related = getRelated(requester, { row: 'r', tableId, fieldId, type }, 'ro');
    ids = sql`select ro.id from ${table(tableId)} r cross join lateral (select ro.* from ${related}) ro
      where r.id in (${ids})`;
    tableId = type.tableId;
  }
  return ids;
}
