import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { openService } from './openService';
import { makeTestDatabase } from './testing/testDatabase';

const written = readFileSync(path.join(__dirname, '../docs/statements.md'), 'utf8');
const statements = [...written.matchAll(/```sql\n(.*?)```/gs)].map(([, statement]) => statement).join('\n');

test('the written statements fit a new salon; several happen together or not at all, and never beside a server', async () => {
  const database = await makeTestDatabase();
  const dataDir = mkdtempSync(path.join(tmpdir(), 'ostrel-sql-'));
  const run = (input: string) => {
    const env = { ...process.env, DATA_DIR: dataDir, DATABASE_URL: database.databaseURL ?? '' };
    const command = ['--import', 'tsx', 'server/sql.ts'];
    const { stdout, stderr } = spawnSync(process.execPath, command, { env, input, encoding: 'utf8' });
    return stdout + stderr;
  };
  const administrator = { email: 'owner@example.com', password: 'a long one' };
  const { close } = await openService({ ...database, dataDir, administrator }, '');
  const beside = database.databaseURL ? '本店' : 'Another Ostrel server uses the folder';
  expect(run('select "店舗名" from "店舗情報"')).toContain(beside);
  await close();

  expect(run(`${statements}; select nothing`)).toBe('column "nothing" does not exist\n');
  expect(run(`select * from "店舗情報" where "店舗名" = '駅前店'`)).toBe('No rows.\n');
  expect(run(statements)).toContain("'駅前店'");
  await database.drop();
  rmSync(dataDir, { recursive: true, force: true });
});
