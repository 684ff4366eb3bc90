import { openSalon } from './openSalon';
import { logIn } from './person';

const salon = openSalon();

test('an administrator sees who the members are and how often coupons are used', async () => {
  const members = await salon.records('Users');
  const administrator = await logIn(salon, 'admin@example.com');
  await administrator.tap('マイページ');
  await administrator.tap('分析');
  await administrator.see('1,204');
  // Each chart is loaded when it is drawn.
  for (const name of ['回答しない', '60代以上', '会社員']) await administrator.see(name);
  const read = (await administrator.texts()).join(' ');
  expect(read).toContain(`分析画面 ${members.length} ユーザー数 1,204 クーポン利用回数`);

  const countsOf = async (table: '性別' | '年代' | '職業') =>
    (await salon.records(table)).map(({ id, [table]: name }) => [
      String(name),
      String(members.filter(member => member[table] === id).length),
    ]);
  expect(read).toContain((await countsOf('性別')).flat().join(' '));
  expect(read).toContain((await countsOf('職業')).flat().join(' '));
  // The figures stand on the bars.
  const bars = (await countsOf('年代')).flatMap(([name, count]) => [count, name]);
  expect(read).toContain(bars.join(' '));

  await administrator.tap('クーポンごとの利用回数');
  await administrator.arriveAt('クーポン利用回数');
  await salon.call('admin@example.com', 'PUT クーポン/カット20%OFF', { 利用回数: 4 });
  await administrator.tap('戻る');
  await administrator.see('1,205');
});
