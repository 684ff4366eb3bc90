import sql, { join } from 'sql-template-tag';
import type { Query } from '../../storage/database';
import { tableNames } from '../schema';
import { getColumnName, named, table } from '../tables/names';
import { wantedJoins } from '../tables/wantedTables';
import type { StoredValues } from './readValues';

/** A whole record, with an id of its own. */
export interface SavedRecord {
  readonly id: number;
  readonly tableId: string;
  readonly createdAt: string;
  readonly values: StoredValues;
}

/** Puts these records in the place of all others. */
export async function replaceRecords(query: Query, records: readonly SavedRecord[]) {
  // They lead to one another, across all tables.
  await query(sql`set constraints all deferred`);
  for (const { name } of wantedJoins) await query(sql`delete from ${named(name)}`);
  for (const tableId of tableNames.keys()) await query(sql`delete from ${table(tableId)}`);

  const joined = new Set(wantedJoins.map(({ fieldId }) => fieldId));
  for (const tableId of tableNames.keys()) {
    const rows = records
      .filter(record => record.tableId === tableId)
      .map(({ id, createdAt, values }) => ({
        id,
        created_at: createdAt,
        ...Object.fromEntries(
          Object.entries(values).flatMap(([fieldId, value]) =>
            joined.has(fieldId) ? [] : [[getColumnName(tableId, fieldId), value]],
          ),
        ),
      }));
    if (!rows.length) continue;
    const columns = join([...new Set(rows.flatMap(Object.keys))].map(name => named(name)));
    await query(sql`insert into ${table(tableId)} (${columns})
      select ${columns} from json_populate_recordset(null::${table(tableId)}, ${JSON.stringify(rows)})`);
  }
  for (const { fieldId, name, from } of wantedJoins) {
    const links = records
      .filter(({ tableId }) => tableId === from)
      .flatMap(({ id, values }) => ((values[fieldId] ?? []) as number[]).map(other => [id, other]));
    if (!links.length) continue;
    await query(sql`insert into ${named(name)} (from_id, to_id)
      select (link ->> 0)::int, (link ->> 1)::int from json_array_elements(${JSON.stringify(links)}) link`);
  }
}
