import sql, { join, type Sql } from 'sql-template-tag';
import { Refusal } from '../../http/Refusal';
import type { Requester } from '../../sessions/sessions';
import type { Query } from '../../storage/database';
import { getRelation } from '../schema';
import { named } from '../tables/names';
import { mayRead } from './mayRead';
import { getRelated } from './relations';

/** The relations to send along, each with those to send along inside it. */
export interface Includes {
  readonly [fieldId: string]: Includes;
}

/** Records behind those of the page. A relation that is walked to and fro would soon fill all memory. */
const MOST_BEYOND = 20_000;

/** Refuses relations that lead to too many records. Administrators may have all that belong to those of the page. */
export async function checkIncludes(
  query: Query,
  requester: Requester,
  tableId: string,
  page: Sql,
  includes: Includes,
) {
  const walks = [...getWalks(requester, { tableId, row: 'r', from: sql`(${page}) r` }, includes)];
  if (!walks.length) return;
  const [found] = await query<{ count: number }>(
    sql`select count(*)::int from (${join(walks, ' union all ')} limit ${MOST_BEYOND + 1}) found`,
  );
  if (found && found.count > MOST_BEYOND) throw new Refusal(400, '"include" leads to too many records.');
}

interface Step {
  readonly tableId: string;
  readonly row: string;
  readonly from: Sql;
}

/** A row for each record that counts. */
function* getWalks(requester: Requester, step: Step, includes: Includes): Iterable<Sql> {
  for (const [fieldId, inner] of Object.entries(includes)) {
    const type = getRelation(step.tableId, fieldId);
    if (!type) continue;
    const row = `${step.row}o`;
    const related = getRelated({ ...step, fieldId, type }, row);
    const from = sql`${step.from} cross join lateral (
      select ${named(row)}.* from ${related} and ${mayRead(requester, type.tableId, row)}) ${named(row)}`;
    const isHarmless = type.type === 'belongsTo' || requester.isAdministrator;
    if (step.row !== 'r' || !isHarmless) yield sql`(select 1 from ${from})`;
    yield* getWalks(requester, { tableId: type.tableId, row, from }, inner);
  }
}
