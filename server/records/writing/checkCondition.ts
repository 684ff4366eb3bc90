import sql from 'sql-template-tag';
import type { ColumnFilter } from '../../../runner/data/bindings/columnFilter';
import { Refusal } from '../../http/Refusal';
import type { Requester } from '../../sessions/sessions';
import type { Query } from '../../storage/database';
import { readListQuery } from '../listQuery';
import { readList } from '../reading/readRecords';
import { table } from '../tables/names';

/**
 * Refuses a change whose record no longer passes the filter that came with it, or is gone, and tells how it stands.
 * Where it does pass, nobody else changes it until the change is made.
 */
export async function checkCondition(
  query: Query,
  requester: Requester,
  { tableId, id }: { readonly tableId: string; readonly id: number | undefined },
  filter: string | undefined,
) {
  if (!filter) return;
  await query(sql`select from ${table(tableId)} where id = ${id} for no key update`);
  const asked = readListQuery(tableId, { column_filter: filter });
  const itself = { field: 'id', type: '==', value: id } as const;
  const find = async (groups: ColumnFilter) => {
    const columnFilter = groups.map(group => [...group, itself]);
    const found = await readList(query, requester, tableId, { ...asked, columnFilter, limit: 1 });
    return (JSON.parse(found) as object[])[0];
  };
  if (await find(asked.columnFilter)) return;
  const record = await find([[]]);
  throw new Refusal(412, { message: '内容が変わったため、実行できません。', record });
}
