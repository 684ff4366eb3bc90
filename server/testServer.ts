import { makeTestDatabase } from './testDatabase';
import { startServer, type RunningServer } from './start';
import { testCalls } from './testCalls';

export const [visitor, member, regular, admin] = [
  null,
  'member@example.com',
  'regular@example.com',
  'admin@example.com',
];

/** Who asks for what, and what comes back: the status, and what the reply holds among others. */
export type Call = readonly [
  who: string | null,
  call: string,
  values: unknown,
  status: number,
  reply?: unknown,
];

/** Gives the tests of a file a running server, with fresh demo data before each. */
export function openTestServer() {
  let database: Awaited<ReturnType<typeof makeTestDatabase>>;
  let server: RunningServer;
  let calls: ReturnType<typeof testCalls>;

  beforeAll(async () => {
    database = await makeTestDatabase();
    server = await startServer(database);
    calls = testCalls(server.address);
  }, 20_000);

  beforeEach(() => calls.request('POST', '/dev/reset'));

  afterAll(async () => {
    await server.close();
    await database.drop();
  });

  const records: typeof calls.records = table => calls.records(table);
  return {
    records,
    call: ((...asked) => calls.call(...asked)) as typeof calls.call,
    logIn: (email: string | null) => calls.logIn(email ?? ''),
    fetch: (path: string, options?: RequestInit) => fetch(server.address + path, options),
    findUser: async (email: string | null) => (await records('Users')).find(({ Email }) => Email === email)!,
    async walk(list: readonly Call[]) {
      for (const [who, call, values, status, body] of list) {
        const reply = await calls.call(who, call, values);
        expect({ call, ...reply }).toMatchObject({ call, status, ...(body !== undefined && { body }) });
        expect(reply.body).not.toEqual(expect.stringMatching(/\.[jt]s:\d/));
      }
    },
  };
}
