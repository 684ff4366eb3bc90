import { tables } from '../../app/schema';
import { screenIds } from '../../app/screens/screenIds';
import { DAY } from '../../runner/data/pure/dates';
import { openSalon } from './openSalon';
import { logIn, type Person } from './person';

const salon = openSalon();

/** The day in Japan so many days from now, as the service stores it. */
const dayIn = (days: number) =>
  new Date(Date.now() + days * DAY).toLocaleDateString('sv-SE', { timeZone: 'Asia/Tokyo' });

const couponNamed = async (title: string) =>
  (await salon.records('クーポン')).find(({ タイトル }) => タイトル === title);

/** Goes from my page to where the last step leads. */
async function openAsAdministrator(way: string) {
  const administrator = await logIn(salon, 'admin@example.com');
  await administrator.tap('マイページ');
  for (const step of way.split(' > ')) await administrator.tapOn(step);
  return administrator;
}

async function fillIn(person: Person, values: Readonly<Record<string, string>>) {
  for (const [label, value] of Object.entries(values)) {
    if (label === '店舗情報') await person.choose(value, label);
    else if (label === '画像') await person.pickPhoto(`server/demo/pictures/${value}.png`, label);
    else await person.type(value, label);
  }
}

const newCoupon = { 店舗情報: 'Ostrel 名古屋', タイトル: '春のヘッドスパ', 画像: 'coupon-head-spa' };
const changed = { タイトル: '春のヘッドスパ' };

test.each([
  {
    way: 'クーポン作成/編集 > 通常',
    submit: 'クーポン発行',
    values: { ...newCoupon, 有効期限: dayIn(7) },
    stored: { 通常クーポン: true, 有効期限: dayIn(7), 期限なし: null, 初回DL: null },
    isTold: true,
    next: 'クーポン',
  },
  {
    way: 'クーポン作成/編集',
    submit: 'CREATE クーポン',
    values: newCoupon,
    stored: { 初回DL: true, 通常クーポン: true, 期限なし: true, 有効期限: null },
    isTold: true,
    next: 'クーポン',
  },
  {
    way: 'SNS口コミクーポン設定',
    submit: 'クーポン発行',
    values: { 店舗情報: 'Ostrel 名古屋', 条件: 'SNS投稿で', タイトル: '春のヘッドスパ' },
    stored: { SNS口コミ特典: true, 期限なし: true, 通常クーポン: null, 条件: 'SNS投稿で', 画像: null },
    isTold: false,
    next: 'クーポン',
  },
  {
    way: 'クーポン作成/編集 > 編集 > カット20%OFF',
    submit: 'クーポン情報更新',
    values: { ...changed, 有効期限: dayIn(7) },
    stored: { 通常クーポン: true, 有効期限: dayIn(7), 期限なし: null, 利用回数: 3 },
    isTold: true,
    next: 'クーポン作成/編集',
  },
  {
    way: 'クーポン作成/編集 > 編集 > 初回限定 頭浸浴',
    submit: 'クーポン情報更新',
    values: changed,
    stored: { 初回DL: true, 通常クーポン: true, 期限なし: true },
    isTold: true,
    next: 'クーポン',
  },
  {
    way: 'ポイントクーポン設定 > トリートメント無料',
    submit: 'クーポン情報更新',
    values: changed,
    stored: { ポイント特典: true, 消費ポイント: 100, 期限なし: true },
    isTold: false,
    next: 'スタンプ特典クーポン設定',
  },
  {
    way: 'SNS口コミクーポン設定 > 編集 > 次回トリートメント無料',
    submit: 'クーポン情報更新',
    values: { ...changed, 条件: 'フォロワー数500人まで' },
    stored: { SNS口コミ特典: true, 期限なし: true, 条件: 'フォロワー数500人まで' },
    isTold: false,
    next: '口コミクーポン編集',
  },
] as const)('$way: saved once, and only whole', async ({ way, submit, values, stored, isTold, next }) => {
  const administrator = await openAsAdministrator(way);
  const isNew = '店舗情報' in values;
  if (!isNew) await administrator.type('', 'タイトル');
  const before = await salon.records('クーポン');
  await administrator.tap(submit);
  await administrator.see('This field is required.', isNew ? 3 : 1);

  await fillIn(administrator, values);
  await salon.refuse({
    method: isNew ? 'POST' : 'PUT',
    path: 'tables',
    status: 409,
    body: 'もう一度お試しください',
  });
  await administrator.tap(submit);
  await administrator.see('もう一度お試しください');
  expect([await salon.records('クーポン'), await salon.outbox()]).toEqual([before, []]);

  await administrator.tap(submit);
  await administrator.arriveAt(next);
  expect(await couponNamed(values.タイトル)).toMatchObject(stored);
  expect(await salon.records('クーポン')).toHaveLength(before.length + (isNew ? 1 : 0));
  const push = { kind: 'push', title: 'クーポン', body: values.タイトル };
  expect(await salon.outbox(isTold ? 1 : 0)).toMatchObject(isTold ? [push] : []);
});

/** Opens the member's coupons on a phone so high that the whole list is in view. */
async function openCoupons(email: string) {
  const member = await logIn(salon, email);
  await member.page.setViewportSize({ width: 390, height: 3000 });
  await member.tap('クーポン', 'tab');
  return member;
}

test('a new coupon shows to the members of its shop', async () => {
  const administrator = await openAsAdministrator('クーポン作成/編集 > 通常');
  await administrator.seeButton('クーポン発行');
  const coupon = { 店舗情報: 'Ostrel 青山', 画像: 'coupon-head-spa' };
  await fillIn(administrator, { ...coupon, タイトル: '春のヘッドスパ' });
  // A date that isn't typed to its end.
  await administrator.page.getByLabel('有効期限').press('2');
  await administrator.tap('クーポン発行');
  await administrator.see('日付を入力してください。');
  await administrator.page.getByLabel('有効期限').press('Backspace');
  await administrator.tap('クーポン発行');
  await administrator.arriveAt('クーポン');
  expect(await couponNamed('春のヘッドスパ')).toMatchObject({ 期限なし: true, 有効期限: null });
  expect(await salon.outbox(1)).toHaveLength(1);

  await administrator.tap('戻る');
  await fillIn(administrator, { ...coupon, タイトル: '夏のヘッドスパ', 有効期限: dayIn(7) });
  await administrator.tap('クーポン発行');
  await administrator.arriveAt('クーポン');
  await administrator.page.close();

  const member = await openCoupons('member@example.com');
  await member.see('夏のヘッドスパ');
  const texts = await member.texts();
  const cardOf = (title: string) => texts.slice(texts.indexOf(title)).slice(0, 3);
  const [year, month, day] = dayIn(7).split('-').map(Number);
  expect(cardOf('春のヘッドスパ')).toEqual(['春のヘッドスパ', '有効期限', '期限なし']);
  expect(cardOf('夏のヘッドスパ')[2]).toBe(`${year}年${month}月${day}日まで有効`);
  await member.page.close();

  const elsewhere = await openCoupons('regular@example.com');
  await elsewhere.see('カット10%OFF');
  expect(await elsewhere.texts()).not.toContain('春のヘッドスパ');
});

test('a coupon that is ended or deleted is gone for members', async () => {
  const administrator = await openAsAdministrator('クーポン作成/編集 > 編集 > ヘッドスパ500円OFF');
  await fillIn(administrator, { 画像: 'coupon-head-spa', 有効期限: dayIn(-1) });
  await administrator.tap('クーポン情報更新');
  await administrator.tapOn('カット20%OFF');
  await administrator.tap('クーポン削除');
  await administrator.see('ヘッドスパ500円OFF');
  expect(await administrator.texts()).not.toContain('カット20%OFF');
  expect(await couponNamed('ヘッドスパ500円OFF')).toMatchObject({ 期限なし: null, 有効期限: dayIn(-1) });

  await administrator.page.goto(`/?screen=${screenIds.クーポン利用回数}`);
  await administrator.see('ヘッドスパ500円OFF');
  const counts = await administrator.texts();
  expect(counts[counts.indexOf('ヘッドスパ500円OFF') + 2]).toBe('昨日まで有効');

  await administrator.page.goto(`/?screen=${screenIds.初回DLクーポン編集}`);
  await administrator.tap('クーポン情報更新');
  await administrator.see('Action Cannot Be Completed');
  // Only the coupon that was ended has been announced.
  expect(await salon.outbox(1)).toHaveLength(1);
  await administrator.page.close();

  const member = await openCoupons('member@example.com');
  await member.see('会員様限定10%OFF');
  const shown = await member.texts();
  expect(['ヘッドスパ500円OFF', 'カット20%OFF'].filter(title => shown.includes(title))).toEqual([]);
});

test('the lists show the coupons of the chosen shop', async () => {
  const administrator = await openAsAdministrator('クーポン作成/編集 > 編集');
  const { page, choose, see } = administrator;
  const titles = new Set((await salon.records('クーポン')).map(({ タイトル }) => タイトル));
  const shown = async () => (await administrator.texts()).filter(text => titles.has(text));
  await page.setViewportSize({ width: 390, height: 3000 });
  await see('カット20%OFF');
  expect((await shown()).slice(0, 2)).toEqual(['初回限定 頭浸浴', 'カット20%OFF']);

  await choose('Ostrel 名古屋', '店舗');
  await see('カット10%OFF');
  expect((await shown()).slice(0, 2)).toEqual(['初回限定 頭浸浴', 'カット10%OFF']);
  await page.mouse.move(200, 500);
  // The last of the second page.
  const last = page.getByText('ヘッドスパ1,000円OFF');
  while (!(await last.isVisible())) await page.mouse.wheel(0, 5000);

  await administrator.tap('戻る');
  await administrator.tap('ポイントクーポン設定');
  const prices = async () => (await administrator.texts()).filter(text => text.includes('Points'));
  const inAoyama = ['100Points特典', '200Points特典', '320Points特典', '1,500Points特典'];
  await see('1,500Points特典');
  expect(await prices()).toEqual(inAoyama);
  expect(await page.locator('img[src*="bonus-placeholder"]').count()).toBe(1);
  await choose('Select...', '店舗');
  await see('50Points特典');
  expect(await prices()).toEqual(['50Points特典', ...inAoyama]);
});

test('a member with a link to a page for administrators gets home, and no data', async () => {
  const member = await logIn(salon, 'member@example.com');
  await member.seeButton('Ostrel 青山 320 ポイント');
  const asked: string[] = [];
  member.page.on('request', request => asked.push(new URL(request.url()).pathname));
  for (const name of ['クーポン作成', 'クーポン編集確認', '分析画面'] as const) {
    await member.page.goto(`/?screen=${screenIds[name]}`, { waitUntil: 'networkidle' });
    await member.seeButton('Ostrel 青山 320 ポイント');
  }
  const [own, ...others] = new Set(asked.filter(path => path.includes(tables.Users.id)));
  expect(own).toMatch(/\/\d+$/);
  expect(others).toEqual([]);
});
