import { encodeColumnFilter, type ColumnFilterEntry } from '../runner/data/bindings/columnFilter';
import { tables } from '../app/schema';
import type { TableName } from './records/schema';
import { startServer, type RunningServer } from './start';
import { makeTestDatabase } from './testDatabase';
import { fieldId, sessionsPath, testCalls } from './testCalls';

const [visitor, member, admin] = [null, 'member@example.com', 'admin@example.com'];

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

const everything = async () =>
  Promise.all((Object.keys(tables) as TableName[]).map(async name => [name, await calls.records(name)]));

type Call = readonly [who: string | null, call: string, values: unknown, status: number, reply?: unknown];

const ownRecord = { Email: member, ポイント数: 320, 来店数: 4, 管理者: null };

/** Calls that are refused, or answered without a change. */
const harmless: readonly Call[] = [
  [visitor, 'GET お知らせ?limit=1', undefined, 200, [{ 店舗情報: expect.any(Number), リンク: null }]],
  [visitor, 'GET Users', undefined, 401, 'ログインしてください。'],
  [visitor, `GET Users/${member}`, undefined, 401],
  [member, 'GET Users', undefined, 200, [ownRecord]],
  [member, `GET Users/${member}`, undefined, 200, ownRecord],
  [member, `GET Users/${admin}`, undefined, 403, 'この操作は管理者だけが行えます。'],
  [admin, 'GET Users', undefined, 200, expect.objectContaining({ length: 8 })],
  [visitor, 'GET 認証コード', undefined, 401],
  [member, 'GET 認証コード', undefined, 200, [{ コード: 4649 }]],
  ['regular@example.com', 'GET ゲットクーポン', undefined, 200, []],
  [visitor, `PUT Users/${member}`, {}, 401],
  [visitor, `PUT Users/${member}`, { ポイント数: 9 }, 401],
  [member, `PUT Users/${admin}`, { ポイント数: 9 }, 403],
  [member, `PUT Users/${member}`, { 管理者: true }, 403, 'この項目は管理者だけが変更できます。'],
  [member, `PUT Users/${member}`, { 'Temporary Password Expiration': null }, 400],
  [member, 'PUT クーポン/カット20%OFF', { タイトル: 'タダ' }, 403],
  [visitor, 'PUT クーポン/カット20%OFF', { 利用回数: 4 }, 401],
  [member, 'POST お知らせ', { タイトル: 'x' }, 403],
  [member, 'DELETE お知らせ/名古屋店 臨時休業', undefined, 403],
  [member, 'POST ゲットクーポン', { クーポン名: 'x', User: `Users/${admin}` }, 403],
  [member, `DELETE クーポン/カット20%OFF/使用済ユーザー/Users/${admin}`, undefined, 403],
  [member, 'POST 店舗情報/Ostrel 青山/オーナー', { tableId: tables.Users.id, id: `Users/${member}` }, 403],
  [admin, 'DELETE お知らせ/999999', undefined, 204],
  [admin, 'GET お知らせ/999999', undefined, 404],
  [admin, 'PUT お知らせ/999999', {}, 404],
  [admin, 'GET tables/t_nothing', undefined, 404],
  // Forms are checked without a session too, and nothing is written.
  [visitor, 'POST Users?validateMode=true', { Email: 'a@example.com', Password: 'secret' }, 200],
  [
    visitor,
    'POST Users?validateMode=true',
    { Email: 'MEMBER@example.com', Password: 'x' },
    400,
    { email: expect.stringContaining('登録されています') },
  ],
  [
    visitor,
    'POST Users?validateMode=true',
    { Email: 'nobody', Password: '' },
    400,
    { email: expect.any(String), password: expect.any(String) },
  ],
  [visitor, 'POST tables/users', { email: member, password: 'x' }, 400],
  [
    visitor,
    'POST tables/users',
    { email: 'b@example.com', password: 'x', [fieldId('Users', '管理者')]: true },
    403,
  ],
  [admin, 'PUT メニュー/カット?validateMode=true', { 価格: 'たかい' }, 400],
  // Bad input ends in a sentence.
  [admin, 'POST お知らせ', 'no record', 400, 'The body must be a JSON record.'],
  [admin, 'POST お知らせ', { c_nothing: 1 }, 400],
  [admin, 'PUT メニュー/カット', { 料理名: 'x', 価格: 'たかい' }, 400],
  [admin, 'PUT メニュー/カット', { メニューカテゴリ: 'Users/member@example.com' }, 400],
  [visitor, 'GET お知らせ?sort=id;drop table records--', undefined, 400],
  [visitor, 'GET お知らせ?limit=-1', undefined, 400],
  [visitor, 'GET お知らせ?column_filter=x', undefined, 400],
  [visitor, 'GET お知らせ?filter=x', undefined, 400],
  [visitor, 'GET お知らせ?include=c_nothing', undefined, 400],
  [visitor, 'GET tables/verify-action', undefined, 404],
  [visitor, 'GET verify-action', undefined, 200],
  [
    visitor,
    'POST sessions',
    { email: member, password: 'wrong' },
    401,
    'メールアドレスまたはパスワードが正しくありません。',
  ],
  [visitor, 'POST sessions', { oauth: true, token: 'x' }, 403, expect.any(String)],
  [visitor, 'POST sessions/external_login', {}, 403, expect.any(String)],
  [member, 'POST sessions/reset_password', { id: 1, password: 'x' }, 403],
  [visitor, 'POST sessions/forgot_password', { email: 'nobody@example.com' }, 200],
  [
    visitor,
    'GET /db/device-location?latitude=35.66&longitude=139.71&language=ja',
    undefined,
    200,
    { coordinates: { latitude: 35.66, longitude: 139.71 }, name: '現在地' },
  ],
  [visitor, 'GET /db/device-location?latitude=x', undefined, 400, { message: expect.any(String) }],
  [visitor, 'GET /db/values', undefined, 401],
  [visitor, 'POST /db/uploads/images', { filename: 'a.png', data: '' }, 401],
  [member, 'POST /db/uploads/images', { filename: 'a.png', data: btoa('<svg>') }, 400],
  [visitor, 'GET /images/..%2f..%2fapp.ts', undefined, 404],
  [visitor, 'POST /notifications/notifications', { token: 'x.y.z', audience: [1] }, 401],
  [visitor, 'POST /analytics/events', { event: 'x' }, 204],
];

async function walk(list: readonly Call[]) {
  for (const [who, call, values, status, body] of list) {
    const reply = await calls.call(who, call, values);
    expect({ call, ...reply }).toMatchObject({ call, status, ...(body !== undefined && { body }) });
    expect(reply.body).not.toEqual(expect.stringMatching(/\.[jt]s:\d/));
  }
}

test('refusals say why and change nothing', async () => {
  const before = await everything();
  await walk(harmless);
  expect(await everything()).toEqual(before);
});

test('what members and administrators may write is kept', async () => {
  await walk([
    [
      visitor,
      'POST tables/users',
      { email: 'Hana@example.com', password: 'first', [fieldId('Users', 'ポイント数')]: 0 },
      201,
      { Email: 'Hana@example.com', ポイント数: 0, 利用店舗: null },
    ],
    [visitor, 'POST sessions', { email: 'hana@example.com', password: 'first' }, 200, { temporary: false }],
    [
      member,
      `PUT Users/${member}`,
      { ポイント数: '300', 利用店舗: '店舗情報/Ostrel 名古屋', 口コミ完了: null },
      200,
      { ポイント数: 300 },
    ],
    [
      member,
      'POST クーポン/カット20%OFF/使用済ユーザー',
      { tableId: tables.Users.id, id: `Users/${member}` },
      204,
    ],
    [
      member,
      'POST クーポン/カット20%OFF/使用済ユーザー',
      { tableId: tables.Users.id, id: `Users/${member}` },
      204,
    ],
    [member, 'PUT クーポン/カット20%OFF', {}, 200],
    [member, 'PUT クーポン/カット20%OFF', { 利用回数: 4 }, 200, { 利用回数: 4, タイトル: 'カット20%OFF' }],
    [member, `DELETE クーポン/抽選限定シャンプー/当選ユーザー/Users/${member}`, undefined, 204],
    [
      member,
      'POST ゲットクーポン',
      { クーポン名: '新', User: `Users/${member}`, 画像: { url: 'a.png', data: 'xx' } },
      201,
      { 画像: { url: 'a.png' } },
    ],
    [member, 'DELETE ゲットクーポン/新', undefined, 204],
    [admin, 'DELETE 店舗情報/Ostrel 名古屋', undefined, 204],
  ]);
  const [coupon] = await calls.records('クーポン');
  const users = await calls.records('Users');
  const own = users.find(({ Email }) => Email === member);
  expect(coupon).toMatchObject({ 利用回数: 4, 使用済ユーザー: [own?.id] });
  // The shop is gone, and with it every reference to it.
  expect(own).toMatchObject({ ポイント数: 300, 利用店舗: null });
  expect(await calls.records('ゲットクーポン')).toHaveLength(3);
});

const filtered = (...entries: ColumnFilterEntry[]) =>
  `column_filter=${encodeURIComponent(encodeColumnFilter([entries]))}`;
const flag = (name: string, value: 'true' | 'false') => ({
  field: fieldId('クーポン', name),
  type: value,
  value,
});
const shopName = {
  targetTable: tables.店舗情報.id,
  mainFieldId: fieldId('クーポン', '店舗情報'),
  id: fieldId('店舗情報', '店舗名'),
  dataType: 'text' as const,
};
const since = (moment: number) => ({
  field: fieldId('クーポン', '有効期限'),
  type: '>' as const,
  value: new Date(moment).toISOString(),
});
const order = (name: string) => `sort=${name.replace(/[^-]+/, field => fieldId('クーポン', field))}`;

/** List calls for coupons, with the titles that they bring. */
const lists: readonly (readonly [what: string, query: string, titles: readonly string[]])[] = [
  [
    'normal coupons of a shop that are still valid, today included, in the order of their making',
    filtered(flag('通常クーポン', 'true'), flag('初回DL', 'false'), since(Date.now()), {
      field: shopName,
      type: '==',
      value: 'Ostrel 青山',
    }),
    ['カット20%OFF', 'ヘッドスパ500円OFF', '前髪カット無料', '会員様限定10%OFF'],
  ],
  [
    'by points, the dearest first',
    `${filtered(flag('ポイント特典', 'true'))}&${order('-消費ポイント')}`,
    ['ヘッドスパ無料', 'カラー2,000円OFF', 'トリートメント無料', '炭酸スパ無料'],
  ],
  [
    'a page',
    `${filtered(flag('ポイント特典', 'true'))}&${order('消費ポイント')}&offset=1&limit=2`,
    ['トリートメント無料', 'カラー2,000円OFF'],
  ],
  [
    'empty values last, upwards',
    `${order('利用回数')}&limit=3`,
    ['前髪カット無料', 'カット20%OFF', 'ヘッドスパ500円OFF'],
  ],
  [
    'empty values last, downwards',
    `${order('-利用回数')}&limit=3`,
    ['カット20%OFF', '前髪カット無料', 'ヘッドスパ500円OFF'],
  ],
  [
    'numbers sent as text, and a choice of two groups',
    `column_filter=${encodeURIComponent(
      encodeColumnFilter([
        [{ field: fieldId('クーポン', '消費ポイント'), type: '==', value: '50' }],
        [{ field: fieldId('クーポン', '条件'), type: '==', value: 'SNS投稿で' }],
      ]),
    )}`,
    ['炭酸スパ無料', '次回トリートメント無料'],
  ],
];

test.each(lists)('lists %s', async (_, query, titles) => {
  const { body } = await calls.call(visitor, `GET クーポン?include=&${query}`);
  expect((body as { タイトル: string }[]).map(({ タイトル }) => タイトル)).toEqual(titles);
});

test('relations come when asked for, and never with other members in them', async () => {
  const [used, shop] = [fieldId('クーポン', '使用済ユーザー'), fieldId('クーポン', '店舗情報')];
  const { id } = (await calls.records('Users')).find(({ Email }) => Email === member)!;
  const call = `GET クーポン/前髪カット無料?include=${used},${shop},${shop}.${fieldId('お知らせ', '店舗情報')}`;
  const shopWithNotices = { 店舗名: 'Ostrel 青山', お知らせs: expect.objectContaining({ length: 21 }) };
  await walk([
    [
      visitor,
      'GET クーポン/前髪カット無料',
      undefined,
      200,
      expect.not.objectContaining({ 使用済ユーザー: expect.anything() }),
    ],
    [visitor, call, undefined, 200, { 使用済ユーザー: [id], 店舗情報: shopWithNotices }],
    ['regular@example.com', call, undefined, 200, { 使用済ユーザー: [id] }],
    [member, call, undefined, 200, { 使用済ユーザー: [{ id, Email: member }] }],
    [admin, call, undefined, 200, { 使用済ユーザー: [{ id, Email: member }] }],
    [
      visitor,
      `GET クーポン?limit=3&counts=${used},t_nothing`,
      undefined,
      200,
      [{ [`${used}_count`]: 0 }, {}, { [`${used}_count`]: 1 }],
    ],
  ]);

  const from = (path: string) => `filter=${JSON.stringify({ tableId: tables.Users.id, id, path: [path] })}`;
  const held = `GET ゲットクーポン?${from(fieldId('ゲットクーポン', 'User'))}`;
  const usedBy = `GET クーポン?${from(used)}`;
  const guess = filtered({
    field: { targetTable: tables.Users.id, mainFieldId: used, id: 'email', dataType: 'text' },
    type: '==',
    value: member,
  });
  await walk([
    [member, held, undefined, 200, [{}, {}, {}]],
    [member, usedBy, undefined, 200, [{ タイトル: '前髪カット無料' }]],
    // What others did can't be found out in a roundabout way either.
    ['regular@example.com', held, undefined, 200, []],
    ['regular@example.com', usedBy, undefined, 200, []],
    ['regular@example.com', `GET クーポン?${guess}`, undefined, 200, []],
  ]);
});

test('a forgotten password is replaced by way of a mail', async () => {
  await walk([
    [
      visitor,
      'POST sessions',
      { email: 'temporary@example.com', password: 'ostrel-demo-temporary' },
      200,
      { temporary: true },
    ],
    [visitor, 'POST sessions/forgot_password', { email: member, appName: 'Ostrel' }, 200],
  ]);
  const [mail] = (await calls.request('GET', '/dev/outbox')).body as { to: string; body: string }[];
  const password = /仮パスワード: (\S+)/.exec(mail?.body ?? '')?.[1];
  const { id } = (await calls.records('Users')).find(({ Email }) => Email === member)!;
  expect(mail?.to).toBe(member);
  await walk([
    [visitor, 'POST sessions', { email: member, password }, 200, { temporary: true }],
    [member, 'POST sessions/reset_password', { id, password: 'new one' }, 200],
    [visitor, 'POST sessions', { email: member, password }, 401],
    [visitor, 'POST sessions', { email: member, password: 'ostrel-demo' }, 401],
    [visitor, 'POST sessions', { email: member, password: 'new one' }, 200, { temporary: false }],
  ]);
});

test('uploads come back as they were, and harmless', async () => {
  const png = Buffer.from('89504e470d0a1a0a0000', 'hex');
  const upload = async (kind: string, data: Buffer) =>
    (
      await calls.call(member, `POST /db/uploads/${kind}`, {
        filename: 'a.html',
        data: data.toString('base64'),
      })
    ).body as {
      url: string;
    };
  const image = await fetch(`${server.address}/images/${(await upload('images', png)).url}?orient&width=20`);
  expect(Buffer.from(await image.arrayBuffer())).toEqual(png);
  expect(image.headers.get('Content-Type')).toBe('image/png');
  expect(image.headers.get('Cache-Control')).toContain('immutable');
  const page = await fetch(`${server.address}/files/${(await upload('files', Buffer.from('<script>'))).url}`);
  expect(page.headers.get('Content-Security-Policy')).toContain('sandbox');
  await walk([
    [member, 'POST /db/uploads/files', 'x'.repeat(71_000_000), 413, expect.any(String)],
    [member, 'POST お知らせ', 'x'.repeat(1_100_000), 413, expect.any(String)],
  ]);
});

test('kits keep values for each user; pushes reach the devices of their audience', async () => {
  const { request } = calls;
  const users = await calls.records('Users');
  const idOf = (email: string | null) => users.find(({ Email }) => Email === email)?.id;
  const tokenOf = async (email: string | null) =>
    ((await request('POST', sessionsPath, { email, password: 'ostrel-demo' })).body as { token: string })
      .token;
  const [token, adminToken] = [await tokenOf(member), await tokenOf(admin)];
  const values = { '@tavren/stripe-kit': { stripeCustomerId: 'cus_1' } };
  const push = {
    audience: [idOf(member), idOf(admin)],
    titleText: 'クーポン',
    bodyText: '届きました',
    payload: { route: {} },
  };
  await walk([
    [member, 'PUT /db/values/@tavren/stripe-kit/stripeCustomerId', { value: 'cus_1' }, 200, values],
    [member, 'GET /db/values', undefined, 200, values],
    [admin, 'GET /db/values', undefined, 200, {}],
    [visitor, 'POST /notifications/devices', { token, deviceId: 'phone', platform: 'android' }, 204],
    [visitor, 'POST /notifications/notifications', { ...push, token }, 403],
    [visitor, 'POST /notifications/notifications', { ...push, token: adminToken }, 204],
    [visitor, 'POST /notifications/devices/unregister', { token, deviceId: 'phone' }, 204],
    [visitor, 'POST /notifications/notifications', { ...push, token: adminToken }, 204],
  ]);
  expect((await request('GET', '/dev/outbox')).body).toMatchObject([
    { kind: 'push', devices: ['phone'], title: 'クーポン' },
    { devices: [] },
  ]);
});

test('requests fail on purpose as often as asked, form checks only when named', async () => {
  const path = `/tables/${tables.お知らせ.id}`;
  await walk([
    [visitor, 'POST /dev/faults', { method: 'POST', path, times: 1, status: 503, body: 'busy' }, 204],
    [admin, 'POST お知らせ?validateMode=true', { タイトル: 'x' }, 200],
    [admin, 'POST お知らせ', { タイトル: 'x' }, 503, 'busy'],
    [admin, 'POST お知らせ', { タイトル: 'x' }, 201],
    [visitor, 'POST /dev/faults', { path: `${path}?validateMode=true`, status: 400, body: { a: 'b' } }, 204],
    [admin, 'POST お知らせ?validateMode=true', { タイトル: 'x' }, 400, { a: 'b' }],
    [visitor, 'POST /dev/faults', { path, status: 0 }, 204],
  ]);
  await expect(calls.call(visitor, 'GET お知らせ')).rejects.toThrow('fetch failed');
  await walk([[visitor, 'GET お知らせ?limit=1', undefined, 200]]);
});

test('what is for development is not for web pages from elsewhere', async () => {
  const reply = await fetch(`${server.address}/dev/outbox`, { headers: { Origin: 'https://example.com' } });
  expect(reply.status).toBe(403);
});
