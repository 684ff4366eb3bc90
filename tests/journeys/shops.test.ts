import { screenIds } from '../../app/screens/screenIds';
import { openSalon } from './openSalon';
import { logIn, type Person } from './person';

const salon = openSalon();

const seeBookingPageOf = ({ page, inFront }: Person, shop: string) =>
  page.locator('iframe').and(inFront).contentFrame().getByText(shop, { exact: true }).waitFor();

const chosenShop = ({ page, inFront }: Person) =>
  page.getByLabel('店舗').and(inFront).locator('option:checked').innerText();

test('members book at any shop, beginning with their own', async () => {
  const member = await logIn(salon, 'member@example.com');
  await member.tap('WEB予約はこちら');
  await member.seeButton('WEB予約');
  expect(await chosenShop(member)).toBe('Ostrel 青山');
  await member.choose('Select...', '店舗');
  expect(await member.buttons()).toEqual(['キャンセル']);
  await member.choose('Ostrel 名古屋', '店舗');
  await member.tap('WEB予約');
  await seeBookingPageOf(member, 'Ostrel 名古屋');
  await member.page.goBack();
  await member.seeButton('キャンセル');
  expect(await chosenShop(member)).toBe('Ostrel 名古屋');

  await member.choose('Ostrel 京都', '店舗');
  await member.tap('WEB予約');
  await member.see('この店舗の予約ページはありません。');
  await member.page.goBack();

  await member.tap('キャンセル');
  await member.tap('WEB予約');
  await seeBookingPageOf(member, 'Ostrel 青山');
});

test('what an administrator writes about a shop, its members read', async () => {
  const administrator = await logIn(salon, 'admin@example.com');
  await administrator.tap('マイページ');
  await administrator.tap('店舗情報設定');
  await administrator.tap('Ostrel 青山');
  await administrator.arriveAt('Ostrel 青山');
  await administrator.type('月〜金 11:00〜20:00\n土日 9:00〜18:00', '営業時間');
  await administrator.tap('UPDATE 店舗情報');
  await administrator.arriveAt('店舗情報設定');

  const member = await logIn(salon, 'member@example.com');
  await member.seeButton('Ostrel 青山 320 ポイント');
  await member.page.goto(`/?screen=${screenIds.店舗情報}`);
  await member.page.getByText('月〜金 11:00〜20:00\n土日 9:00〜18:00', { exact: true }).waitFor();

  const browser = await member.page.context().newCDPSession(member.page);
  await browser.send('Page.enable');
  const called = new Promise(resolve =>
    browser.once('Page.frameRequestedNavigation', ({ url }) => resolve(url)),
  );
  await member.tap('03-0000-0001');
  expect(await called).toBe('tel:+813-0000-0001');
});
