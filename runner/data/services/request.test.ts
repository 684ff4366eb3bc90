import type { Reply } from '../pure/reply';
import { startService, type Answer } from '../testing/startService';
import { aMoment, until } from '../testing/until';
import { request } from './request';

let answer: Answer | Promise<Answer>;
let service: Awaited<ReturnType<typeof startService>>;

beforeEach(async () => {
  service = await startService(() => answer);
});

afterEach(() => {
  jest.useRealTimers();
  service.stop();
});

const unanswered = { ok: false, failure: { kind: 'unanswered' } };

test.each([
  ['20 seconds', { c_name: 'a' }, 20],
  ['longer after a large upload', { data: 'a'.repeat(1_000_000) }, 40],
])('a service that stays silent is given up after %s', async (_, body, seconds) => {
  jest.useFakeTimers();
  answer = new Promise(() => {});
  let reply: Reply | undefined;
  const asking = request({ url: service.baseURL, method: 'post', body }).then(came => (reply = came));
  await until(() => service.asked.length === 1);
  jest.advanceTimersByTime(seconds * 1000 - 1);
  await aMoment();
  expect(reply).toBeUndefined();
  jest.advanceTimersByTime(10);
  expect(await asking).toEqual(unanswered);
});

const page = '\n<!DOCTYPE html><html><body><h1>502 Bad Gateway</h1></body></html>';

test.each([
  ['a success', 200, unanswered],
  ['a refusal with words', 502, { ok: false, failure: { kind: 'refused', status: 502, body: '' } }],
])('the page of a gateway is never taken for %s', async (_, status, reply) => {
  answer = { status, body: page };
  expect(await request({ url: service.baseURL, method: 'put', body: {} })).toEqual(reply);
});
