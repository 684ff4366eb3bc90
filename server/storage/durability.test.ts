import { execFileSync } from 'node:child_process';
import fs, { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { Client, Pool } from 'pg';
import sql from 'sql-template-tag';
import { DEFAULT_PASSWORD } from '../openService';
import { startServer, type RunningServer } from '../startServer';
import { startProcess } from '../testing/startProcess';
import { sessionsPath, testCalls } from '../testing/testCalls';
import { makeTestDatabase } from '../testing/testDatabase';
import { databaseOf } from './database';
import { lockFolder } from './lockFolder';

let database: Awaited<ReturnType<typeof makeTestDatabase>>;
let dataDir: string;

type TestCalls = ReturnType<typeof testCalls>;

beforeEach(async () => {
  database = await makeTestDatabase();
  dataDir = mkdtempSync(path.join(tmpdir(), 'ostrel-durability-'));
});

/** What a failed test leaves behind would keep this process from ending, or go on without it. */
const opened: Pick<RunningServer, 'close'>[] = [];

function start() {
  const server = startProcess(dataDir, database.databaseURL);
  opened.push({ close: server.kill });
  return server;
}

async function open(options: Parameters<typeof startServer>[0]) {
  const server = await startServer({ demoPassword: DEFAULT_PASSWORD, ...options });
  opened.push(server);
  return server;
}

afterEach(async () => {
  await Promise.allSettled(opened.splice(0).map(server => server.close()));
  await database.drop();
  rmSync(dataDir, { recursive: true, force: true });
});

test('a server killed at any moment starts again with every acknowledged write', async () => {
  // Killed while it makes its files for the first time, it begins anew.
  const first = start();
  await new Promise(resolve => setTimeout(resolve, 1500));
  await first.kill();

  let acknowledged = 0;
  for (const writes of [20, 30, 0]) {
    const server = start();
    const { call, records } = testCalls(await server.address);
    const [coupon] = await records('クーポン');
    expect(coupon?.利用回数).toBeGreaterThanOrEqual(acknowledged);
    acknowledged = Number(coupon?.利用回数);
    for (let write = 0; write < writes; write += 1) {
      const { status } = await call('admin@example.com', 'PUT クーポン/カット20%OFF', {
        利用回数: acknowledged + 1,
      });
      expect(status).toBe(200);
      acknowledged += 1;
    }
    // One more is on its way when the process ends.
    call('admin@example.com', 'PUT クーポン/カット20%OFF', { 利用回数: acknowledged + 1 }).catch(
      () => undefined,
    );
    await server.kill();
  }
  expect(acknowledged).toBeGreaterThanOrEqual(53);
});

test('of several servers that start after a killed one, a single one gets the folder', async () => {
  const killed = `require('net').createServer().listen('in-use-1', () => process.exit())`;
  execFileSync(process.execPath, ['-e', killed], { cwd: dataDir });
  const starts = await Promise.allSettled([1, 2, 3].map(() => lockFolder(dataDir)));
  expect(starts.filter(({ status }) => status === 'fulfilled')).toHaveLength(1);
});

test('a folder serves one server at a time, follows to the next, and is never begun anew', async () => {
  const server = await open({ dataDir });
  await expect(open({ dataDir })).rejects.toThrow('Another Ostrel server uses');
  const { call, records } = testCalls(server.address);
  const write = async () =>
    (await call('admin@example.com', 'PUT クーポン/カット20%OFF', { 利用回数: 9 })).status;
  const disk = jest.spyOn(fs, 'statfsSync').mockReturnValue({ bavail: 0, bsize: 4096 } as fs.StatsFs);
  const log = jest.spyOn(console, 'error').mockImplementation();
  expect([await write(), (await records('クーポン')).length > 9]).toEqual([507, true]);
  disk.mockRestore();
  log.mockRestore();
  expect(await write()).toBe(200);
  await server.close();

  const halves = ['old', 'new'].map(name => path.join(dataDir, `uploads/files/${name}.unfinished-upload`));
  for (const half of halves) fs.writeFileSync(half, '');
  fs.utimesSync(halves[0]!, 0, 0);
  const next = await open({ dataDir, demoPassword: 'other' });
  expect(halves.map(half => fs.existsSync(half))).toEqual([false, true]);
  const [shop] = await testCalls(next.address).records('店舗情報');
  expect(shop?.メニューリンク).toBe(`${next.address}/demo/menu/nagoya`);
  const logIn = (password: string) =>
    testCalls(next.address)
      .request('POST', sessionsPath, { email: 'admin@example.com', password })
      .then(({ status }) => status);
  expect([await logIn('ostrel-demo'), await logIn('other')]).toEqual([401, 200]);
  await next.close();

  const files = path.join(dataDir, 'postgres/base');
  for (const name of fs.readdirSync(files, { recursive: true }) as string[]) {
    // The database's own tables have lower numbers.
    if (Number(path.basename(name)) > 16_384) fs.truncateSync(path.join(files, name));
  }
  await expect(open({ dataDir })).rejects.toThrow(`${dataDir}/postgres is damaged or only half copied`);
});

if (process.env.DATABASE_URL) {
  test("servers on one PostgreSQL server see each other's writes at once", async () => {
    const options = { ...database, dataDir };
    const servers = await Promise.all([open(options), open(options)]);
    const [one, other] = servers.map(({ address }) => testCalls(address)) as [TestCalls, TestCalls];
    for (let count = 1; count < 20; count += 1) {
      await one.call('admin@example.com', 'PUT クーポン/カット20%OFF', { 利用回数: count });
      const seen = await other.call(null, 'GET クーポン/カット20%OFF');
      expect(seen.body).toMatchObject({ 利用回数: count });
    }
    // Signing up at both at once makes one account.
    const signUp = (calls: TestCalls) =>
      calls.call(null, 'POST tables/users', { email: 'hana@example.com', password: 'x' });
    const replies = await Promise.all([signUp(one), signUp(other)]);
    expect(new Set(replies.map(({ status }) => status))).toEqual(new Set([201, 400]));

    // The line to the database drops in the middle of writes.
    const log = jest.spyOn(console, 'error').mockImplementation();
    const write = () => one.call('admin@example.com', 'PUT クーポン/カット20%OFF', { 利用回数: 1 });
    const writing = Promise.allSettled(Array.from({ length: 20 }, write));
    const client = new Client({ connectionString: database.databaseURL });
    await client.connect();
    await client.query(`select pg_terminate_backend(pid) from pg_stat_activity
      where datname = current_database() and pid <> pg_backend_pid()`);
    await client.end();
    await writing;
    expect((await write()).status).toBe(200);
    log.mockRestore();
    await Promise.all(servers.map(server => server.close()));
  });

  test('a silent connection is given up, and changes that wait for one another are all made', async () => {
    const connectionString = database.databaseURL;
    const one = databaseOf(new Pool({ connectionString, max: 1, query_timeout: 300 }));
    await expect(one.query(sql`select pg_sleep(5)`)).rejects.toThrow('timeout');
    expect(await one.query(sql`select 1 "answer"`)).toEqual([{ answer: 1 }]);
    await one.close();

    const several = databaseOf(new Pool({ connectionString }));
    await several.query(sql`create table counters as select id, 0 "count" from generate_series(1, 2) id`);
    const count = (...ids: number[]) =>
      several.write(async query => {
        for (const id of ids) {
          await query(sql`update counters set count = count + 1 where id = ${id}`);
          await query(sql`select pg_sleep(0.1)`);
        }
      });
    await Promise.all([count(1, 2), count(2, 1)]);
    expect(await several.query(sql`select count from counters`)).toEqual([{ count: 2 }, { count: 2 }]);
    await several.close();
  });
}
