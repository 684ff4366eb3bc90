import { randomBytes } from 'node:crypto';
import sql from 'sql-template-tag';
import type { Query } from './database';

/** What the server remembers about its data. */
interface Settings {
  /** Signs the session tokens. */
  readonly sessionSecret: string;
  /** How the demo data was made; nothing when the records are none. */
  readonly demo: DemoSettings | null;
}

interface DemoSettings {
  /** The server's address, to which the links lead. */
  readonly address: string;
  /** The hash of the password that all accounts have. */
  readonly password: string;
}

/** The table has a single row. */
export const settings = sql`
  is_only boolean primary key default true check (is_only),
  session_secret text not null,
  demo jsonb not null`;

/** Nothing in a database that holds none of this server's data. */
export async function readSettings(query: Query): Promise<Settings | undefined> {
  const [place] = await query<{ table: string | null }>(sql`select to_regclass('server.settings') "table"`);
  if (!place?.table) return undefined;
  const [found] = await query<Settings>(
    sql`select session_secret "sessionSecret", demo from server.settings`,
  );
  return found;
}

export async function writeSettings(query: Query, demo: DemoSettings | null) {
  const secret = randomBytes(32).toString('base64url');
  await query(sql`insert into server.settings (session_secret, demo) values (${secret}, ${JSON.stringify(demo)})
    on conflict (is_only) do update set demo = excluded.demo`);
}
