import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { startServer } from '../startServer';
import { startProcess } from '../testing/startProcess';
import { sessionsPath, testCalls } from '../testing/testCalls';
import { makeTestDatabase } from '../testing/testDatabase';
import { lockFolder } from './lockFolder';

let database: Awaited<ReturnType<typeof makeTestDatabase>>;
let dataDir: string;

beforeEach(async () => {
  database = await makeTestDatabase();
  dataDir = mkdtempSync(path.join(tmpdir(), 'ostrel-durability-'));
});

afterEach(async () => {
  await database.drop();
  rmSync(dataDir, { recursive: true, force: true });
});

const start = () => startProcess(dataDir, database.databaseURL);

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
}, 60_000);

test('of several servers that clear away the lock of a killed one, a single one gets the folder', async () => {
  const killed = `require('net').createServer().listen('in-use', () => process.exit())`;
  execFileSync(process.execPath, ['-e', killed], { cwd: dataDir });
  const starts = await Promise.allSettled([1, 2, 3].map(() => lockFolder(dataDir)));
  expect(starts.filter(({ status }) => status === 'fulfilled')).toHaveLength(1);
});

test('a folder serves one server at a time, and follows to its next address and password', async () => {
  const options = { ...database, dataDir };
  const server = await startServer(options);
  await expect(startServer(options)).rejects.toThrow('Another Ostrel server uses');
  await testCalls(server.address).request('POST', '/dev/reset');
  await server.close();

  const next = await startServer({ ...options, demoPassword: 'other' });
  const { records, request } = testCalls(next.address);
  const [shop] = await records('店舗情報');
  expect(shop?.メニューリンク).toBe(`${next.address}/demo/menu/nagoya`);
  const logIn = (password: string) =>
    request('POST', sessionsPath, { email: 'admin@example.com', password }).then(({ status }) => status);
  expect([await logIn('ostrel-demo'), await logIn('other')]).toEqual([401, 200]);
  await next.close();
}, 30_000);

test('without demo data there are no calls for development', async () => {
  const server = await startServer({ ...database, demo: false });
  const { request } = testCalls(server.address);
  expect((await request('POST', '/dev/reset')).status).toBe(404);
  await server.close();
}, 20_000);
