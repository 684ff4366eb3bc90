import { adding, create, navigate, routeRecord, update } from '../../../../authoring';
import { me, クーポン, ゲットクーポン } from '../../../../app/schema';
import { handOver, openTestSalon } from '../../../../tests/openTestSalon';

const { openPhone, find } = openTestSalon();
const member = 'member@example.com';
const coupon = routeRecord(クーポン);

describe('a coupon is used', () => {
  const title = 'ヘッドスパ500円OFF';
  const use = [
    update(coupon, { 使用済ユーザー: adding(me), 利用回数: coupon.利用回数.plus(1) }),
    navigate('ホーム'),
  ];

  test('by a member: both are linked, and the first use is counted', async () => {
    const phone = await openPhone(member);
    await phone.run(use, handOver('クーポン', await find('クーポン', title)));
    const { id } = await find('Users', member);
    expect(await find('クーポン', title)).toMatchObject({ 利用回数: 1, 使用済ユーザー: [id] });
    expect(phone.routes).toHaveLength(1);
  });

  test('by a visitor: there is nobody to link, and the list goes on', async () => {
    const phone = await openPhone();
    const join = update(coupon, { 使用済ユーザー: adding(me) });
    const { completed } = await phone.run(
      [join, navigate('ホーム')],
      handOver('クーポン', await find('クーポン', title)),
    );
    expect(completed).toBe(true);
    expect(phone.routes).toHaveLength(1);
  });
});

test('the next screen hears of the created record and of those that it belongs to', async () => {
  const phone = await openPhone(member);
  const bought = await find('クーポン', 'ヘッドスパ無料');
  const get = create(ゲットクーポン, { クーポン名: coupon.タイトル, User: me, 店舗情報: coupon.店舗情報 });
  await phone.run([get, navigate('クーポン')], handOver('クーポン', bought));
  expect(phone.routes[0]?.params).toEqual({
    ...handOver('ゲットクーポン', await find('ゲットクーポン', 'ヘッドスパ無料')),
    ...handOver('Users', await find('Users', member)),
    ...handOver('店舗情報', { id: bought.店舗情報 as number }),
  });
});
