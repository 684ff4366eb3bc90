import { screenIds } from '../../app/screens/screenIds';
import { DEFAULT_PASSWORD } from '../../server/openService';
import { logIn, personAt } from './person';
import { openSalon } from './openSalon';

const salon = openSalon();

const recordOf = async (email: string) => (await salon.records('Users')).find(({ Email }) => Email === email);

test('who has not told about themselves is asked to first', async () => {
  const member = await logIn(salon, 'new@example.com');
  await member.seeButton('0 ポイント');
  await member.tap('クーポン', 'tab');
  await member.see('新規登録が完了していません。');
  // A tap on the words closes the card.
  await member.tap('新規登録が完了していません。');
  await member.tap('店舗情報');
  await member.tap('新規登録が完了していません。');

  await member.tap('0 ポイント');
  await member.tap('ポイントカード');
  await member.see('新規登録が完了していません。');
  expect(await member.buttons()).toEqual(['新規登録が完了していません。', '登録フォームへ進む']);
});

test('whoever leaves the salon stays away', async () => {
  const member = await logIn(salon, 'member@example.com');
  await member.seeButton('Ostrel 青山 320 ポイント');
  await member.tap('マイページ');
  await member.tap('退会');
  await member.tap('退会する');
  await member.seeButton('ログインはこちら');
  expect(await member.isSignedIn()).toBe(false);
  expect(await recordOf('member@example.com')).toMatchObject({ 退会済: true, ポイント数: 320 });

  for (const way of ['ログイン', '新規登録'] as const) {
    await member.page.goto(`/?screen=${screenIds[way]}`);
    await member.type('member@example.com', 'メールアドレス');
    await member.type(DEFAULT_PASSWORD, 'パスワード');
    await member.tap(way);
    await member.see('このメールアドレスアカウントを使用する事はできません。');
    expect(await member.isSignedIn()).toBe(true);
    await member.tap('OK');
    await member.seeButton('ログインはこちら');
    expect(await member.isSignedIn()).toBe(false);
  }
});

test('my page shows everybody what is theirs', async () => {
  const forVisitors = ['会員情報', 'お知らせ', '利用規約', 'プライバシーポリシー'];
  const forMembers = [...forVisitors, 'ログアウト', '退会'];
  const visitor = personAt(await salon.open(`/?screen=${screenIds.マイページ}`));
  await visitor.arriveAt('マイページ');
  expect(await visitor.buttons()).toEqual(['戻る', ...forVisitors]);
  await visitor.page.close();

  const member = await logIn(salon, 'member@example.com');
  await member.seeButton('Ostrel 青山 320 ポイント');
  await member.tap('マイページ');
  await member.seeButton('退会');
  expect(await member.buttons()).toEqual(['戻る', ...forMembers]);
  await member.tap('ログアウト');
  await member.tap('キャンセル');
  await member.arriveAt('マイページ');
  expect(await member.isSignedIn()).toBe(true);
  await member.tap('ログアウト');
  await member.tap('ログアウトする');
  await member.seeButton('ログインはこちら');
  expect(await member.isSignedIn()).toBe(false);
  await member.page.close();

  const administrator = await logIn(salon, 'admin@example.com');
  await administrator.seeButton('Ostrel 青山 120 ポイント');
  await administrator.tap('マイページ');
  await administrator.see('管理者');
  expect(await administrator.buttons()).toEqual([
    '戻る',
    ...forMembers,
    'クーポン作成/編集',
    'ポイントクーポン設定',
    'SNS口コミクーポン設定',
    'プッシュ通知・お知らせ設定',
    '店舗情報設定',
    '分析',
    'メニュー設定',
  ]);
});
