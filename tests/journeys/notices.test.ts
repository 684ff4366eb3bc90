import { tables } from '../../app/schema';
import { screenIds } from '../../app/screens/screenIds';
import { openSalon } from './openSalon';
import { logIn, type Person } from './person';

const salon = openSalon();

const pushes = /notifications\/notifications/;

/** The titles of the notices on show, from top to bottom. */
async function shownNotices(person: Person) {
  const titles = (await salon.records('お知らせ')).map(({ タイトル }) => タイトル);
  return (await person.texts()).filter(text => titles.includes(text));
}

const forAll = ['会員限定キャンペーン', '夏季休業のお知らせ'];

test('a member reads the notices of a shop and those for all shops', async () => {
  const member = await logIn(salon, 'member@example.com');
  const { page } = member;
  const asked: string[] = [];
  page.on('request', request => asked.push(request.url()));
  await member.tap('お知らせ', 'tab');
  await member.see('青山店 営業時間のお知らせ');
  // Only once the member's own shop is chosen.
  const forList = asked.filter(url => url.includes(tables.お知らせ.id) && url.includes(screenIds.お知らせ));
  expect(forList).toHaveLength(1);
  expect(await shownNotices(member)).toEqual([forAll[0], '青山店 営業時間のお知らせ', forAll[1]]);

  await member.choose('Ostrel 京都', '店舗');
  await member.see('ヘアケア相談会');
  await page.mouse.move(200, 500);
  // The last of the second page.
  const last = page.getByText('Ostrel 京都がオープンしました');
  while (!(await last.isVisible())) await page.mouse.wheel(0, 5000);

  await member.choose('Select...', '店舗');
  await page.getByText('ヘアケア相談会').waitFor({ state: 'detached' });
  expect(await shownNotices(member)).toEqual(forAll);

  await member.tapOn('夏季休業のお知らせ');
  await member.arriveAt('夏季休業のお知らせ');
  await member.tap('戻る');
  const outside = page.waitForEvent('popup');
  await member.tapOn('会員限定キャンペーン');
  expect((await outside).url()).toMatch(/\/demo\/campaign$/);
  await member.arriveAt('お知らせ');
});

async function openSettings(email: string) {
  const administrator = await logIn(salon, email);
  await administrator.tap('マイページ');
  await administrator.tap('プッシュ通知・お知らせ設定');
  return administrator;
}

const idsOf = async (isMeant: (user: Awaited<ReturnType<typeof salon.records>>[number]) => boolean) =>
  (await salon.records('Users')).filter(isMeant).map(({ id }) => id);

test('a notice is written once, told to everybody, changed and deleted', async () => {
  const administrator = await openSettings('admin@example.com');
  const { page } = administrator;
  const before = await salon.records('お知らせ');
  const added = async () => (await salon.records('お知らせ')).slice(before.length);

  await administrator.choose('プッシュ通知＋お知らせ作成', 'プッシュ通知のタイプ');
  await administrator.tap('お知らせ作成');
  await administrator.see('This field is required.', 4);
  // The first of them comes out from under the pinned buttons.
  const pinned = (await page.getByRole('button', { name: '編集', exact: true }).boundingBox())!;
  const first = page.getByText('店舗情報', { exact: true }).and(administrator.inFront);
  while ((await first.boundingBox())!.y < pinned.y + pinned.height) await page.waitForTimeout(50);
  expect([await added(), await salon.outbox()]).toEqual([[], []]);

  await administrator.choose('全店舗', '店舗情報');
  await administrator.pickPhoto('server/demo/pictures/notice-menu.png', '画像');
  await administrator.type('秋のメニュー', 'タイトル');
  await administrator.type('季節のヘッドスパをはじめます。', '詳細');
  // Whoever looks something up finds their draft again.
  await administrator.tap('編集');
  await administrator.tap('作成');
  // What the list leaves behind reaches everybody, although the line is cut for a moment.
  await page.route(pushes, route => route.abort(), { times: 1 });
  await page.getByRole('button', { name: 'お知らせ作成' }).dblclick();
  await administrator.arriveAt('お知らせ');
  await administrator.see('秋のメニュー');
  expect((await shownNotices(administrator))[0]).toBe('秋のメニュー');
  expect(await added()).toMatchObject([{ タイトル: '秋のメニュー' }]);
  const [push, ...more] = await salon.outbox(1);
  expect(push).toMatchObject({ title: 'お知らせ', body: '秋のメニュー', to: await idsOf(() => true) });
  expect(more).toEqual([]);

  await administrator.tap('ホーム', 'tab');
  await administrator.seeButton('Ostrel 青山 120 ポイント');
  // Somebody taps the message on their phone.
  await page.evaluate(message => window.postMessage({ push: message, opened: true }), push);
  await administrator.arriveAt('お知らせ');

  await administrator.tap('マイページ');
  await administrator.tap('プッシュ通知・お知らせ設定');
  await administrator.tap('編集');
  await administrator.choose('全店舗', '店舗');
  await administrator.tapOn('秋のメニュー');
  await administrator.type('冬のメニュー', 'タイトル');
  await administrator.tap('お知らせ情報更新');
  await administrator.see('冬のメニュー');
  expect(await salon.outbox(2)).toMatchObject([push, { title: 'お知らせ', body: '冬のメニュー' }]);
  await administrator.tapOn('冬のメニュー');
  await administrator.tap('お知らせ削除');
  await administrator.see('会員限定キャンペーン');
  expect(await shownNotices(administrator)).toEqual(forAll);
  expect(await added()).toEqual([]);
});

test('a push message reaches those it is for, or says that it was not sent', async () => {
  const moveTo = (shop: string | null) =>
    salon.call('admin@example.com', 'PUT Users/admin@example.com', { 利用店舗: shop });
  await moveTo(null);
  const administrator = await openSettings('admin@example.com');
  const { page, see, choose } = administrator;
  const send = () => administrator.tap('プッシュ通知送信');
  const title = page.getByLabel('タイトル').and(administrator.inFront);
  const isRefused = async (reason: string) => {
    const typed = await title.inputValue();
    await send();
    await see(reason);
    expect(await title.inputValue()).toBe(typed);
    expect(await salon.outbox()).toEqual([]);
    await administrator.tapOn(reason);
    await page.getByText(reason).waitFor({ state: 'detached' });
  };

  await choose('プッシュ通知のみ', 'プッシュ通知のタイプ');
  await isRefused('店舗を選択してください。');
  // Whoever has no shop of their own can't write to its members.
  await choose('Ostrel 京都', '店舗情報');
  await isRefused('タイトルを入力してください。');
  await administrator.type('本日の空き', 'タイトル');
  await administrator.type('15時から承ります。', '詳細');
  await isRefused('利用店舗を設定してください。');
  await administrator.tap('編集');
  await administrator.tap('作成');
  await choose('全店舗', '店舗情報');
  await salon.refuse({ path: '/notifications/notifications', status: 501, body: 'ただいま送信できません。' });
  await isRefused('ただいま送信できません。');

  await send();
  await see('プッシュ通知の送信が完了いたしました。');
  await moveTo('店舗情報/Ostrel 青山');
  const shopIsKnown = page.waitForResponse(reply => reply.url().includes(tables.Users.id));
  await page.goBack();
  await shopIsKnown;
  // What was sent isn't ready once more.
  await choose('プッシュ通知のみ', 'プッシュ通知のタイプ');
  expect(await title.inputValue()).toBe('');
  await choose('Ostrel 京都', '店舗情報');
  await administrator.type('本日の空き', 'タイトル');
  // The message goes out, and the phone never hears of it.
  await page.route(pushes, route => route.fetch().then(() => route.abort()), { times: 1 });
  await send();
  await see('プッシュ通知の送信が完了いたしました。');
  await administrator.tap('OK');
  await administrator.seeButton('Ostrel 青山 120 ポイント');

  const aoyama = (await salon.records('店舗情報')).find(({ 店舗名 }) => 店舗名 === 'Ostrel 青山')?.id;
  expect(await salon.outbox(2)).toMatchObject([
    {
      title: '本日の空き',
      body: '15時から承ります。',
      to: await idsOf(() => true),
      payload: { route: { target: screenIds.お知らせ } },
    },
    {
      title: '本日の空き',
      body: '',
      to: await idsOf(({ 利用店舗 }) => 利用店舗 === aoyama),
      payload: { route: { target: screenIds.クーポン } },
    },
  ]);
});
