import { Client } from 'pg';

const server = process.env.DATABASE_URL;

async function run(sql: string) {
  const client = new Client({ connectionString: server });
  await client.connect();
  await client.query(sql).finally(() => client.end());
}

/**
 * With DATABASE_URL set, the tests of a file run on that PostgreSQL server, in a database of their own
 * that is gone afterwards. Otherwise they use the embedded one.
 */
export async function makeTestDatabase() {
  if (!server) return { databaseURL: undefined, drop: async () => undefined };
  const name = `ostrel_test_${process.pid}`;
  await run(`create database ${name}`);
  const databaseURL = new URL(server);
  databaseURL.pathname = name;
  return { databaseURL: databaseURL.href, drop: () => run(`drop database ${name} with (force)`) };
}
