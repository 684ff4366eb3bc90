import { screenIds } from '../../app/screens/screenIds';
import { openSalon } from './openSalon';
import { logIn, type Person, personAt } from './person';

const salon = openSalon();

const open = async (person: Person, screen: keyof typeof screenIds) =>
  person.page.goto(`/?screen=${screenIds[screen]}`);

/** Waits for the page from outside that is shown in the app. */
const seePage = (person: Person, from: string, title: string) => {
  const page = person.page.locator('iframe:not([inert] *)').contentFrame();
  return page.locator('header', { hasText: from }).getByRole('heading', { name: title }).waitFor();
};

const menuOf = (person: Person, shop: string) => seePage(person, shop, 'メニューとWEB予約');

test('a member reads the menus of the shops', async () => {
  const member = await logIn(salon, 'member@example.com');
  await member.tap('メニュー', 'tab');
  await menuOf(member, 'Ostrel 青山');
  await member.choose('Ostrel 名古屋', '店舗');
  await menuOf(member, 'Ostrel 名古屋');
  await member.tap('マイページ');
  await member.arriveAt('マイページ');
  await member.page.goBack();
  await menuOf(member, 'Ostrel 名古屋');

  await member.tap('お知らせ', 'tab');
  await member.tap('メニュー', 'tab');
  await member.seeButton('メニューを見る');
  const shops = ['Ostrel 名古屋', 'Verdalis by Ostrel', 'Ostrel 青山'];
  expect(await member.choices('店舗')).toEqual(['Select...', ...shops]);
  await member.choose('Select...', '店舗');
  await member.page.getByRole('button', { name: 'メニューを見る' }).waitFor({ state: 'detached' });
  await member.choose('Verdalis by Ostrel', '店舗');
  const outside = member.page.waitForEvent('popup');
  await member.tap('メニューを見る');
  expect((await outside).url()).toMatch(/\/demo\/menu\/verdalis$/);
});

test('two of the staff share a name, and each is booked at their own shop', async () => {
  const visitor = personAt(await salon.open(`/?screen=${screenIds.ホーム}`));
  const namesakes = visitor.page.getByRole('button', { name: '田中 葵' });
  for (const [index, title, shop] of [
    [0, '店長・スタイリスト', 'Ostrel 青山'],
    [1, 'スタイリスト', 'Ostrel 名古屋'],
  ] as const) {
    await namesakes.nth(index).click();
    await visitor.see(title);
    await visitor.tap('指名して予約する');
    await visitor.arriveAt('田中 葵');
    await seePage(visitor, shop, '田中 葵の指名予約');
    await visitor.tap('戻る');
  }
});

test('an administrator keeps the menu', async () => {
  const itemsNamed = async (name: string) =>
    (await salon.records('メニュー')).filter(({ 料理名 }) => 料理名 === name);
  const administrator = await logIn(salon, 'admin@example.com');
  await administrator.tap('マイページ');
  await administrator.tap('メニュー設定');
  await administrator.type('ネイル', 'カテゴリ名');
  await administrator.type('0', '表示順');
  await administrator.tap('メニューカテゴリを追加する');
  await administrator.seeButton('ネイル');
  expect((await administrator.buttons()).slice(3, 5)).toEqual(['ネイル', 'カット']);

  await administrator.tap('ネイル');
  await administrator.tap('カテゴリ内のメニュー編集');
  await administrator.arriveAt('ネイル');
  await administrator.type('ネイルケア', '料理名');
  await administrator.tap('写真: 写真を選択');
  await administrator.seeButton('ライブラリから選択');
  // The question goes, the form and what is typed in it stay.
  await administrator.page.goBack();
  await administrator.pickPhoto('server/demo/pictures/menu-cut.png', '写真');
  await administrator.type('0', '価格');
  await administrator.type('0', '表示順');
  await administrator.tap('メニューを追加する');
  await administrator.tap('ネイルケア');
  await administrator.arriveAt('編集');
  await administrator.type('3300', '価格');
  await administrator.tap('保存');
  await administrator.arriveAt('ネイル');
  expect(await itemsNamed('ネイルケア')).toEqual([
    expect.objectContaining({ 価格: 3300, 表示順: 0, 写真: expect.anything() }),
  ]);

  await administrator.tap('ネイルケア');
  await administrator.tap('削除');
  await administrator.tap('戻る');
  await administrator.tap('削除');
  expect(await itemsNamed('ネイルケア')).toHaveLength(1);
  await administrator.tap('OK');
  await administrator.arriveAt('メニュー');
  expect(await itemsNamed('ネイルケア')).toEqual([]);

  await administrator.tap('ネイル');
  await administrator.tap('カテゴリ編集');
  await administrator.tap('削除');
  await administrator.tap('OK');
  await administrator.arriveAt('メニュー');
  const categories = (await salon.records('メニューカテゴリ')).map(({ カテゴリ名 }) => カテゴリ名);
  expect(categories).toEqual(['カット', 'カラー', 'ヘッドスパ']);
});

test('an item that was begun waits in the category it is for', async () => {
  const administrator = await logIn(salon, 'admin@example.com');
  const openItems = async (category: string) => {
    await administrator.tap(category);
    await administrator.tap('カテゴリ内のメニュー編集');
    await administrator.arriveAt(category);
  };
  await administrator.tap('マイページ');
  await administrator.tap('メニュー設定');
  await openItems('カット');
  await administrator.type('キッズカット', '料理名');
  await administrator.type('５，５００円', '価格');
  await administrator.pickPhoto('server/demo/pictures/menu-cut.png', '写真');
  await administrator.tap('戻る');

  await openItems('カラー');
  await administrator.seeButton('写真: 写真を選択');
  await administrator.tap('メニューを追加する');
  await administrator.see('This field is required.', 4);
  await administrator.tap('戻る');

  await openItems('カット');
  await administrator.type('9', '表示順');
  await administrator.tap('メニューを追加する');
  await administrator.seeButton('キッズカット');
  await administrator.seeButton('写真: 写真を選択');
  const category = (await salon.records('メニューカテゴリ')).find(
    ({ カテゴリ名 }) => カテゴリ名 === 'カット',
  );
  expect((await salon.records('メニュー')).at(-1)).toMatchObject({
    料理名: 'キッズカット',
    価格: 5500,
    メニューカテゴリ: category?.id,
  });
});

test('a recommended item is changed, and its namesake is not', async () => {
  const coursesByPrice = async () =>
    (await salon.records('メニュー'))
      .filter(({ 料理名 }) => 料理名 === '頭浸浴コース')
      .map(({ 価格 }) => 価格);
  const administrator = await logIn(salon, 'admin@example.com');
  await administrator.seeButton('Ostrel 青山 120 ポイント');
  await open(administrator, 'おすすめメニュー設定');
  await administrator.see('￥8,800');
  await administrator.tap('頭浸浴コース ￥8,800');
  await administrator.see('￥8,800');
  await administrator.tap('編集');
  await administrator.type('9900', '価格');
  await administrator.tap('保存');
  await administrator.see('￥9,900');
  expect(await coursesByPrice()).toEqual([9900, 4950]);
});
