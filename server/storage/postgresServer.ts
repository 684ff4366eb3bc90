import { Pool, type PoolConfig } from 'pg';
import { databaseOf, type Database } from './database';

/** The app itself waits for 20 s. A server that fell silent would keep its connections for ever. */
const LONGEST_WAIT = 15_000;

/**
 * A database on a PostgreSQL server. Any number of these servers may use it at once. `prepare` makes its tables,
 * and may take as long as that takes.
 */
export async function connectToPostgres(
  connectionString: string,
  prepare: (database: Database) => Promise<void>,
): Promise<Database> {
  const connect = (limits: PoolConfig = {}) =>
    new Pool({ connectionString, connectionTimeoutMillis: 10_000, ...limits });
  const pool = connect();
  try {
    (await pool.connect()).release();
  } catch (error) {
    const { message, code } = error as NodeJS.ErrnoException;
    throw new Error(`The PostgreSQL server in DATABASE_URL can't be used: ${message || code}`, {
      cause: error,
    });
  }
  const patient = databaseOf(pool);
  await prepare(patient).finally(patient.close);
  return databaseOf(connect({ query_timeout: LONGEST_WAIT, statement_timeout: LONGEST_WAIT }));
}
