import { all, create, created, logOut, navigate, not, sendPush, update, when } from '../../../../authoring';
import { datasourceId, me, tables, Users, お知らせ, ゲットクーポン } from '../../../../app/schema';
import { getTableData } from '../../store/data';
import { changeValue, getValue } from '../../store/formInputs';
import { openTestSalon, screenNamed } from '../../../../tests/openTestSalon';

const { openPhone, find, count, message, refuse } = openTestSalon();
const member = 'member@example.com';

test('a log-in clears what was typed for it', async () => {
  const phone = await openPhone();
  phone.store.dispatch(changeValue('password', 'typed'));
  await phone.logIn(member, 'wrong');
  expect(getValue(phone.store.getState(), 'password')).toBe('typed');
  await phone.logIn(member);
  expect(getValue(phone.store.getState(), 'password')).toBeUndefined();
});

test.each([
  ['with a text', { status: 401, body: '休業中です。' }, { title: '休業中です。' }],
  ['with a record', { status: 401, body: { code: 4, msg: 'No' } }, { title: 'No' }],
  [
    'without words',
    { status: 401, body: { code: 4 } },
    {
      title: 'Invalid Email or Password',
      message: 'Please double-check the information you provided and try again.',
    },
  ],
  ['by a lost connection', { status: 0 }, { title: 'Action Cannot Be Completed' }],
])('a log-in that is refused %s tells why', async (_, fault, alert) => {
  const phone = await openPhone();
  await refuse({ method: 'POST', path: 'sessions', ...fault });
  expect(await phone.logIn(member)).toMatchObject({ completed: false });
  expect(phone.alerts).toEqual([alert]);
});

test('a gate behind a log-in knows the member, though the line breaks off between', async () => {
  const phone = await openPhone();
  await refuse({ method: 'GET', path: tables.Users.id, status: 503 });
  const gate = [when(not(me.登録フォーム), navigate('未登録フォーム')), navigate('クーポン')];
  await phone.logIn(member, undefined, gate);
  expect(phone.routes).toMatchObject([{ target: screenNamed('クーポン') }]);
});

/** The next change of a record takes as long as the work. */
function duringNextUpdate(work: () => Promise<unknown>) {
  const { fetch } = globalThis;
  globalThis.fetch = async (address, options) => {
    if (options?.method !== 'PUT') return fetch(address, options);
    globalThis.fetch = fetch;
    await work();
    return fetch(address, options);
  };
}

test('a list ends with the session it began in, and a log-in clears what the member before left', async () => {
  const phone = await openPhone(member);
  const before = await count('ゲットクーポン');
  phone.store.dispatch(changeValue('note', 'typed'));
  duringNextUpdate(() => phone.logIn('regular@example.com'));
  await phone.run([
    update(me, { ポイント数: 0 }),
    create(ゲットクーポン, { User: me }),
    navigate('クーポン'),
  ]);
  expect(await find('Users', member)).toMatchObject({ ポイント数: 0 });
  expect(await count('ゲットクーポン')).toBe(before);
  expect(phone.routes).toEqual([]);
  const state = phone.store.getState();
  expect([getValue(state, 'note'), getTableData(state, tables.Users.id)]).toEqual([undefined, undefined]);
});

test('who signs up is logged in; only a refusal names the address as the reason', async () => {
  const phone = await openPhone();
  const signUp = (email: string) =>
    phone.submit(
      [{ id: 'own', actionType: 'signup', options: { datasourceId, tableId: tables.Users.id, fields: [] } }],
      { fields: { email: { value: email }, password: { value: 'secret' } } },
    );
  expect(await signUp(member)).toMatchObject({ completed: false });
  await refuse({ method: 'POST', path: 'sessions', status: 503 });
  expect(await signUp('taro@example.com')).toMatchObject({ completed: false });
  expect(phone.alerts).toEqual([
    { title: 'User email already exists' },
    { title: 'Action Cannot Be Completed' },
  ]);
  expect(await signUp('hanako@example.com')).toMatchObject({ completed: true });
  expect(phone.store.getState().auth.tokens).toHaveProperty(datasourceId);
  expect(await find('Users', 'hanako@example.com')).toBeDefined();
});

test('a message that has to be sent holds back what follows if it is refused, for nobody or without words', async () => {
  const phone = await openPhone('admin@example.com');
  const text = { title: 'Ostrel', body: '臨時休業', opens: 'クーポン', confirmFirst: true } as const;
  const send = (to: typeof everybody) => phone.run([sendPush({ ...text, to }), navigate('クーポン')]);
  const everybody = all(Users);
  await refuse({ method: 'POST', path: 'notifications', status: 501, body: '停止中です。' });
  await send(everybody);
  expect([phone.toast(), phone.routes]).toEqual(['停止中です。', []]);
  await send(everybody.where(user => user.Email.is('nobody@example.com')));
  expect([phone.toast(), phone.routes]).toEqual(['Action Cannot Be Completed', []]);
  await phone.run([sendPush({ ...text, title: '', body: ' ', to: everybody }), navigate('クーポン')]);
  expect([phone.toast(), phone.routes]).toEqual(['Action Cannot Be Completed', []]);
  await send(everybody);
  expect(phone.routes).toHaveLength(1);
});

test('pushes tell of what the list has just made, and reach the phones of those who are logged in', async () => {
  const phone = await openPhone(member, 'phone of the member');
  const office = await openPhone('admin@example.com');
  const announce = [
    create(お知らせ, { タイトル: '臨時休業' }),
    sendPush({
      to: all(Users),
      title: 'Ostrel',
      body: ['お知らせ: ', created(お知らせ).タイトル],
      opens: 'クーポン',
    }),
  ];
  // The list of all members is still on its way.
  await office.run(announce, {}, true);
  const { id } = await find('お知らせ', '臨時休業');
  expect(await message(1)).toMatchObject({
    devices: ['phone of the member'],
    title: 'Ostrel',
    body: 'お知らせ: 臨時休業',
    payload: {
      route: {
        target: screenNamed('クーポン'),
        params: { [`${datasourceId}.${tables.お知らせ.id}`]: id },
      },
    },
  });

  await phone.logIn(member);
  await phone.run(logOut);
  await office.logIn('admin@example.com');
  await office.run(announce);
  expect(await message(2)).toMatchObject({ devices: [] });

  // Without a line each goes out later, still in the name of whoever wrote it: members may send none.
  await refuse({ path: 'notifications/notifications', status: 0, times: 2 });
  await office.run(announce);
  await office.run(announce);
  await office.logIn(member);
  expect(await message(4)).toMatchObject({ title: 'Ostrel' });
});
