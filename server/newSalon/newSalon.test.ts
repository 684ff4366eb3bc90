import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { tables } from '../../app/schema';
import { qrPayload } from '../../app/settings';
import { DEFAULT_PASSWORD } from '../openService';
import { startServer, type RunningServer } from '../startServer';
import { sessionsPath, testCalls } from '../testing/testCalls';
import { makeTestDatabase } from '../testing/testDatabase';

const administrator = { email: 'owner@example.com', password: 'of my own' };

let place: Awaited<ReturnType<typeof makeTestDatabase>> & { readonly dataDir: string };
let server: RunningServer | undefined;

beforeEach(async () => {
  place = { ...(await makeTestDatabase()), dataDir: mkdtempSync(path.join(tmpdir(), 'ostrel-new-')) };
});

afterEach(async () => {
  await server?.close();
  server = undefined;
  await place.drop();
  rmSync(place.dataDir, { recursive: true, force: true });
});

const start = async (options: Parameters<typeof startServer>[0]) => {
  server = await startServer({ ...place, ...options });
  return testCalls(server.address);
};

const stop = () => server?.close().then(() => (server = undefined));

test("a salon of one's own knows its administrator, and has nothing of a demo", async () => {
  await expect(start({})).rejects.toThrow('Set ADMIN_EMAIL and ADMIN_PASSWORD');
  const short = { ...administrator, password: '1234567' };
  await expect(start({ administrator: short })).rejects.toThrow('at least 8 characters');
  const { request, call } = await start({ administrator });
  const logIn = async (email: string, password: string) => request('POST', sessionsPath, { email, password });
  const { token } = (await logIn(administrator.email, administrator.password)).body as { token: string };
  const users = `${sessionsPath.replace('sessions', 'tables')}/${tables.Users.id}`;
  expect((await request('GET', users, undefined, token)).body).toHaveLength(2);
  expect((await call(null, 'GET クーポン')).body).toEqual([]);
  expect((await call(null, 'GET 店舗情報')).body).toMatchObject([{ 店舗名: '全店舗' }, { 店舗名: '本店' }]);

  const demo = ['/dev/outbox', '/dev/records/Users', '/demo/store', '/payments/stripe/status/app'];
  const replies = await Promise.all(demo.map(address => request('GET', address)));
  expect(replies.map(({ status }) => status)).toEqual([404, 404, 404, 404]);
  expect((await request('POST', '/dev/reset')).status).toBe(404);
  expect((await logIn(qrPayload, DEFAULT_PASSWORD)).status).toBe(401);
  // Nobody is told of a mail that never leaves.
  expect((await request('POST', `${sessionsPath}/forgot_password`, administrator)).status).toBe(501);
});

test("a demo's data open only as a demo, and a salon's only as its own", async () => {
  const demo = { demoPassword: DEFAULT_PASSWORD };
  await start(demo);
  await stop();
  await expect(start({ administrator })).rejects.toThrow('These data began as a demo');
  expect((await (await start(demo)).records('Users')).map(({ Email }) => Email)).not.toContain(
    administrator.email,
  );
  await stop();

  await place.drop();
  place = { ...(await makeTestDatabase()), dataDir: path.join(place.dataDir, 'other') };
  await start({ administrator });
  await stop();
  await expect(start(demo)).rejects.toThrow("These data are a salon's own");
  expect((await (await start({})).request('GET', '/dev/outbox')).status).toBe(404);
});
