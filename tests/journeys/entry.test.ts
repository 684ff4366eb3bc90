import { firstCouponTitle } from '../../app/settings';
import { DEFAULT_PASSWORD } from '../../server/openService';
import { type Person, personAt } from './person';
import { openSalon } from './openSalon';

const salon = openSalon();

async function staffIn(person: Person) {
  const menu = (await salon.records('メニュー')).map(({ 料理名 }) => 料理名);
  return (await person.texts()).filter(name => menu.includes(name));
}

test('a visitor looks around without an account', async () => {
  const members = await salon.records('Users');
  const visitor = personAt(await salon.open());
  await visitor.tap('次へ');
  await visitor.tap('登録せずにはじめる');

  await visitor.seeButton('夏季休業のお知らせ');
  await visitor.seeButton('ログインはこちら');
  expect(await visitor.tabs()).toEqual(['ホーム', 'クーポン', 'メニュー', 'お知らせ', '1/2', '2/2']);
  // Of the menu's records, the staff alone.
  await visitor.see('高橋 結衣');
  expect(await staffIn(visitor)).toEqual(['田中 葵', '鈴木 蓮', '田中 葵', '高橋 結衣']);

  await visitor.tap('クーポン', 'tab');
  await visitor.see('サインインが必要です');
  expect(await visitor.buttons()).toEqual(['閉じる', 'サインイン']);
  // The page shows through around the card.
  expect(await visitor.page.getByRole('tab', { name: 'クーポン' }).isVisible()).toBe(true);

  await visitor.tap('閉じる');
  await visitor.tap('店舗情報');
  await visitor.see('サインインが必要です');
  await visitor.tap('閉じる');
  await visitor.seeButton('ログインはこちら');
  expect(await visitor.isSignedIn()).toBe(false);
  expect(await salon.records('Users')).toEqual(members);
});

test('somebody signs up and gets the first coupon', async () => {
  const members = await salon.records('Users');
  const somebody = personAt(await salon.open());
  await somebody.tap('次へ');
  await somebody.tap('新規登録');
  await somebody.see('This field is required.', 2);

  await somebody.type('member@example.com', 'メールアドレス');
  await somebody.type('a good secret', 'パスワード');
  await somebody.tap('新規登録');
  await somebody.see('このメールアドレスはすでに登録されています。');
  expect(await salon.records('Users')).toEqual(members);

  await somebody.type('hanako@example.com', 'メールアドレス');
  await somebody.tap('新規登録');
  await somebody.choose('20代', '年代');
  await somebody.choose('女性', '性別');
  await somebody.choose('学生', '職業');
  await somebody.choose('Ostrel 名古屋', '利用店舗');
  await somebody.tap('初回限定クーポンを貰う');
  await somebody.see(firstCouponTitle);
  await somebody.see('Ostrel 名古屋');

  const [shop] = (await salon.records('店舗情報')).filter(({ 店舗名 }) => 店舗名 === 'Ostrel 名古屋');
  expect((await salon.records('Users')).slice(members.length)).toEqual([
    expect.objectContaining({
      Email: 'hanako@example.com',
      利用店舗: shop?.id,
      登録フォーム: true,
      OPT認証: true,
      ポイント数: 0,
      来店数: 0,
      月間来店数: 0,
    }),
  ]);

  await somebody.page.reload();
  await somebody.seeButton('Ostrel 名古屋 0 ポイント');
});

test('who has an account already is let in where others sign up', async () => {
  const member = personAt(await salon.open());
  await member.tap('次へ');
  await member.type('member@example.com', 'メールアドレス');
  await member.type(DEFAULT_PASSWORD, 'パスワード');
  await member.tap('新規登録');
  await member.seeButton('Ostrel 青山 320 ポイント');
});

test('a member logs in and finds what is meant for them', async () => {
  const member = personAt(await salon.open());
  await member.tap('次へ');
  await member.tap('ログイン');
  await member.arriveAt('ログイン');
  await member.type('member@example.com', 'メールアドレス');
  await member.type('not the password', 'パスワード');
  const { keyboard } = member.page;
  await keyboard.press('Enter');
  await member.see('メールアドレスまたはパスワードが正しくありません。');
  await member.tap('OK');
  await member.page.locator('input[type=password]:focus').waitFor();
  expect(await member.isSignedIn()).toBe(false);

  await member.type(DEFAULT_PASSWORD, 'パスワード');
  await keyboard.press('Enter');
  await member.seeButton('Ostrel 青山 320 ポイント');
  await member.see('田中 葵');
  await member.seeButton('会員限定キャンペーン');
  const buttons = await member.buttons();
  const notices = (await salon.records('お知らせ')).map(({ タイトル }) => タイトル);
  expect(buttons.filter(name => notices.includes(name))).toEqual([
    '夏季休業のお知らせ',
    '青山店 営業時間のお知らせ',
    '会員限定キャンペーン',
  ]);
  expect(await staffIn(member)).toEqual(['田中 葵', '鈴木 蓮']);
  expect(buttons).not.toContain('名古屋店 臨時休業');
  expect(buttons).toContain('WEB予約はこちら');

  // On so high a phone the whole list is in view.
  await member.page.setViewportSize({ width: 390, height: 3000 });
  await member.tap('クーポン', 'tab');
  await member.see('会員様限定10%OFF');
  await member.see('トリートメント無料');
  await member.see('抽選限定シャンプー');
  const coupons = [
    ...(await salon.records('クーポン')).map(({ タイトル }) => タイトル),
    ...(await salon.records('ゲットクーポン')).map(({ クーポン名 }) => クーポン名),
    firstCouponTitle,
    '期限なし',
  ];
  expect((await member.texts()).filter(text => coupons.includes(text))).toEqual([
    firstCouponTitle,
    '抽選限定シャンプー',
    'トリートメント無料',
    'カット20%OFF',
    'ヘッドスパ500円OFF',
    '期限なし',
    '会員様限定10%OFF',
  ]);
  const withoutPicture = member.page.getByRole('button', { name: 'ヘッドスパ500円OFF' });
  await withoutPicture.locator('img[src*="coupon-placeholder"]').waitFor({ state: 'attached' });
});
