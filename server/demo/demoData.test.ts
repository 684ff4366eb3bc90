/*
 * Checks the seeded demo data from outside, through one test server that both tests share. The
 * first test gathers the links and pictures in the records, opens the linked pages, then fetches
 * the pictures and further links that those pages contain; it goes no deeper than that. The second
 * opens the pages of shops and staff, looks for the right names in them and posts to each.
 */
import { tables } from '../../app/schema';
import type { TableName } from '../records/schema';
import { openTestServer } from '../testing/openTestServer';

const { fetch, records } = openTestServer();

const read = async (address: string, options?: RequestInit) => {
  const reply = await fetch(address, options);
  return [address, reply.status, await reply.text()] as const;
};

test('every link and every picture of the demo data leads somewhere', async () => {
  const all = (await Promise.all((Object.keys(tables) as TableName[]).map(name => records(name)))).flat();
  const values = all.flatMap(record => Object.values(record));
  // The match starts at /demo/ and drops the server's address before it, because fetch here takes
  // a path. Values without such a link add nothing.
  const links = values.flatMap(value => (typeof value === 'string' ? /\/demo\/.*/.exec(value) : null) ?? []);
  const pages = await Promise.all([...new Set(links), '/demo/menu', '/demo/store'].map(link => read(link)));
  const pictures = [
    ...values.flatMap(value => (value as { url?: string } | null)?.url ?? []).map(url => `/images/${url}`),
    ...pages.flatMap(([, , text]) => text.match(/\/(images|demo)\/[^"]+/g) ?? []),
  ];
  const found = await Promise.all([...new Set(pictures)].map(address => read(address)));
  expect(found.length).toBeGreaterThan(40);
  expect([...pages, ...found].filter(([, status]) => status !== 200)).toEqual([]);
});

test('pages name their shop and person; who sends a form is thanked', async () => {
  const shops = await records('店舗情報');
  const staff = (await records('メニュー')).filter(({ 予約リンク }) => 予約リンク);
  expect(shops.filter(({ メニューリンク }) => !メニューリンク).map(({ 店舗名 }) => 店舗名)).toEqual([
    '全店舗',
    'Ostrel 京都',
  ]);
  // スタッフ紹介 holds the id of the shop's record, not its name.
  const nameOf = (shopId: unknown) => shops.find(({ id }) => id === shopId)?.店舗名;
  const told = [
    ...shops.map(({ メニューリンク, 店舗名 }) => [メニューリンク, 店舗名]),
    ...shops.map(({ 口コミリンク, 店舗名 }) => [口コミリンク, 店舗名]),
    ...staff.map(({ 予約リンク, スタッフ紹介, 料理名 }) => [予約リンク, nameOf(スタッフ紹介), 料理名]),
  ].filter(([link]) => link);
  // 3 menu links, 4 review links and 4 staff links make 11; shops without a link were filtered
  // out.
  expect(told).toHaveLength(11);
  for (const [link, ...names] of told) {
    const { pathname } = new URL(String(link));
    const [, , page] = await read(pathname);
    for (const name of names) expect(page).toContain(name);
    const [, , answer] = await read(pathname, { method: 'POST' });
    expect(answer).toContain('ありがとうございました</h1>');
  }
});
