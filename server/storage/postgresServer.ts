import { Client } from 'pg';
import type { Database } from './database';

/** Any number will do, as long as no other program locks the same one in this database. */
const LOCK = 7_283_551;

/** A database on a PostgreSQL server, held by this process alone until it is closed. */
export async function connectToPostgres(connectionString: string): Promise<Database> {
  const client = new Client({ connectionString });
  client.on('error', () => {
    throw new Error('The connection to the PostgreSQL server broke off. Start again once it is back.');
  });
  await client.connect();
  const { rows } = await client.query<{ held: boolean }>('select pg_try_advisory_lock($1) as held', [LOCK]);
  if (!rows[0]?.held) {
    await client.end();
    throw new Error('Another Ostrel server uses this database. Stop it first, or set another DATABASE_URL.');
  }
  return {
    read: async <Row>(sql: string) => (await client.query(sql)).rows as Row[],
    write: async statements => {
      try {
        await client.query('begin');
        for (const { sql, values } of statements) await client.query(sql, values && [...values]);
        await client.query('commit');
      } catch (error) {
        await client.query('rollback');
        throw error;
      }
    },
    close: () => client.end(),
  };
}
