import { openSalon } from './openSalon';
import { logIn, type Person } from './person';

const salon = openSalon();

async function toLottery(phone: Parameters<typeof logIn>[0] = salon): Promise<Person> {
  const member = await logIn(phone, 'nopoints@example.com');
  await member.tap('Ostrel 青山 0 ポイント');
  await member.tap('おみくじ');
  await member.arriveAt('抽選');
  return member;
}

/** From 0 to 1; below 0.1 wins. */
const drawNext = ({ page }: Person, fraction: number) =>
  page.evaluate(drawn => void (Math.random = () => drawn), fraction);

const stored = async () => {
  const members = await salon.records('Users');
  return members.find(({ Email }) => Email === 'nopoints@example.com')!;
};

test('who wins gets the coupon for 30 days', async () => {
  // This one has never drawn.
  await salon.call('nopoints@example.com', 'PUT Users/nopoints@example.com', { 次に抽選使える日: null });
  const member = await toLottery();
  await drawNext(member, 0.09);
  await salon.refuse({ method: 'POST', path: '/changes', status: 409, body: 'ただいま混み合っています' });
  await member.tap('抽選にチャレンジする');
  // Nobody can tap there: it goes on by itself.
  await member.see('ただいま混み合っています');
  await member.arriveAt('アタリ');
  const { id, 抽選クーポン有効期限 } = await stored();
  const [coupon] = (await salon.records('クーポン')).filter(({ 抽選クーポン }) => 抽選クーポン);
  expect(coupon?.当選ユーザー).toContain(id);

  await member.tap('クーポンを受け取る');
  await member.arriveAt('クーポン');
  const end = new Date(String(抽選クーポン有効期限));
  const day = end.toLocaleDateString('ja-JP', { timeZone: 'Asia/Tokyo', dateStyle: 'long' });
  await member.see(`${day} 0:00まで有効`);
});

test('one draw in 14 days, also for those who leave before it is decided', async () => {
  const onOtherPhone = await toLottery(await salon.otherPhone());
  const member = await toLottery();
  await drawNext(member, 0.1);
  await member.tap('抽選にチャレンジする');
  await member.page.getByRole('heading').and(member.inFront).waitFor({ state: 'detached' });
  await member.page.goBack();
  await member.arriveAt('抽選');
  const { 次に抽選使える日, 抽選 } = await stored();
  expect(抽選).toBe(2);

  // A second number would win.
  await drawNext(member, 0.09);
  await member.tap('抽選にチャレンジする');
  await member.arriveAt('ハズレ');
  await member.page.goBack();
  await member.tap('抽選にチャレンジする');
  await member.see('14日後におみくじを使えるようになります！');
  await onOtherPhone.tap('抽選にチャレンジする');
  await onOtherPhone.see('内容が変わったため、実行できません。');
  expect(await stored()).toMatchObject({ 次に抽選使える日, 抽選: 0, 抽選クーポン有効期限: null });
});
