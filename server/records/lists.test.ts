import { tables } from '../../app/schema';
import { encodeColumnFilter, type ColumnFilterEntry } from '../../runner/data/bindings/columnFilter';
import { fieldId } from '../testing/testCalls';
import { admin, member, regular, openTestServer, visitor } from '../testing/openTestServer';

const { call, findUser, walk } = openTestServer();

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
    ['ヘッドスパ無料', 'カラー2,000円OFF', 'ヘッドマッサージ無料', 'トリートメント無料', '炭酸スパ無料'],
  ],
  [
    'a page',
    `${filtered(flag('ポイント特典', 'true'))}&${order('消費ポイント')}&offset=1&limit=2`,
    ['トリートメント無料', 'ヘッドマッサージ無料'],
  ],
  [
    'empty values last, upwards',
    `${order('利用回数')}&limit=4`,
    ['前髪カット無料', 'カット20%OFF', 'ヘアセット30%OFF', 'ヘッドスパ500円OFF'],
  ],
  [
    'empty values last, downwards',
    `${order('-利用回数')}&limit=4`,
    ['ヘアセット30%OFF', 'カット20%OFF', '前髪カット無料', 'ヘッドスパ500円OFF'],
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
  const { body } = await call(visitor, `GET クーポン?include=&${query}`);
  expect((body as { タイトル: string }[]).map(({ タイトル }) => タイトル)).toEqual(titles);
});

test('relations come when asked for, and never with other members in them', async () => {
  const [used, shop] = [fieldId('クーポン', '使用済ユーザー'), fieldId('クーポン', '店舗情報')];
  const { id } = await findUser(member);
  const call = `GET クーポン/前髪カット無料?include=${used},${shop},${shop}.${fieldId('お知らせ', '店舗情報')}`;
  const shopWithNotices = { 店舗名: 'Ostrel 青山', お知らせs: expect.objectContaining({ length: 1 }) };
  await walk([
    [
      visitor,
      'GET クーポン/前髪カット無料',
      undefined,
      200,
      expect.not.objectContaining({ 使用済ユーザー: expect.anything() }),
    ],
    [visitor, call, undefined, 200, { 使用済ユーザー: [], 店舗情報: shopWithNotices }],
    [regular, call, undefined, 200, { 使用済ユーザー: [] }],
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
    [regular, held, undefined, 200, []],
    [regular, usedBy, undefined, 200, []],
    [regular, `GET クーポン?${guess}`, undefined, 200, []],
    [
      regular,
      `GET クーポン?${filtered({ field: used, type: 'listContains', value: id })}`,
      undefined,
      200,
      [],
    ],
  ]);
});
