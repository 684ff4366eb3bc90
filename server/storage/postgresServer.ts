import { Pool } from 'pg';
import { databaseOf, type Database } from './database';

/** A database on a PostgreSQL server. Any number of these servers may use it at once. */
export async function connectToPostgres(connectionString: string): Promise<Database> {
  const pool = new Pool({ connectionString, connectionTimeoutMillis: 10_000 });
  try {
    (await pool.connect()).release();
  } catch (error) {
    const { message, code } = error as NodeJS.ErrnoException;
    throw new Error(`The PostgreSQL server in DATABASE_URL can't be used: ${message || code}`, {
      cause: error,
    });
  }
  return databaseOf(pool);
}
