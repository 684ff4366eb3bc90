import sql, { type Sql } from 'sql-template-tag';
import { ownTables } from './ownTables';
import { findMissingTables } from './records/tables/findMissingTables';
import { named } from './records/tables/names';
import type { Database, Query } from './storage/database';
import { readSettings } from './storage/settings';

/** Any number will do, as long as no other program locks the same one in this database. */
const LOCK = 7_283_551;

/** Makes the tables that are missing, and lets `fill` write what a new database holds from the start. */
export async function prepareDatabase(database: Database, fill: (query: Query) => Promise<void>) {
  const isReady = (await findMissing(database.query)).length === 0 && (await readSettings(database.query));
  if (isReady) return;
  await database.write(async query => {
    // Of several servers that start at once, each finds what the one before has made.
    await query(sql`select pg_advisory_xact_lock(${LOCK})`);
    for (const statement of await findMissing(query)) await query(statement);
    if (!(await readSettings(query))) await fill(query);
  });
}

async function findMissing(query: Query): Promise<Sql[]> {
  const found = await query<{ name: string }>(
    sql`select tablename "name" from pg_tables where schemaname = 'server'`,
  );
  const missing = Object.entries(ownTables).filter(([name]) => !found.some(table => table.name === name));
  return [
    ...(await findMissingTables(query)),
    ...(found.length ? [] : [sql`create schema if not exists server`]),
    ...missing.map(([name, columns]) => sql`create table ${named('server', name)} (${columns})`),
  ];
}
