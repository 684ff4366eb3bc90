import sql, { type Sql } from 'sql-template-tag';
import { ownTables } from './ownTables';
import { findMissingTables } from './records/tables/findMissingTables';
import { named } from './records/tables/names';
import type { Database, Query } from './storage/database';
import { readSettings } from './storage/settings';

/** Any number will do, as long as no other program locks the same one in this database. */
const LOCK = 7_283_551;

/** What is to be opened, and what it holds from the start. */
export interface Beginning {
  readonly isDemo: boolean;
  readonly fill: (query: Query) => Promise<void>;
}

/** Makes the tables that are missing, and fills a new database. One that began otherwise is left as it is. */
export async function prepareDatabase(database: Database, { isDemo, fill }: Beginning) {
  const isReady = (await isBegun(database.query, isDemo)) && !(await findMissing(database.query)).length;
  if (isReady) return;
  await database.write(async query => {
    // Of several servers that start at once, each finds what the one before has made.
    await query(sql`select pg_advisory_xact_lock(${LOCK})`);
    const isNew = !(await isBegun(query, isDemo));
    for (const statement of await findMissing(query)) await query(statement);
    if (isNew) await fill(query);
  });
}

/** Anybody knows a demo's accounts, so its data never become a salon's, nor the other way round. */
async function isBegun(query: Query, isDemo: boolean): Promise<boolean> {
  const settings = await readSettings(query);
  if (!settings || Boolean(settings.demo) === isDemo) return Boolean(settings);
  throw new Error(
    isDemo
      ? "These data are a salon's own. `npm start` opens them with ADMIN_EMAIL. Set DATA_DIR or DATABASE_URL to where a demo may begin."
      : 'These data began as a demo, and open only as one. Set DATA_DIR or DATABASE_URL to where your salon may begin.',
  );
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
