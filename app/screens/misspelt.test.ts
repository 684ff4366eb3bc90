import {
  all,
  button,
  type Content,
  image,
  lottie,
  navigate,
  screen,
  simpleList,
  update,
  when,
} from '../../authoring';
import { expand } from '../../authoring/expansion/expand';
import { names } from '../names';
import { me, お知らせ, クーポン } from '../schema';

// Each `@ts-expect-error` fails the type check once the compiler lets the line below it pass.

test('misspelt names and wrong kinds are compile errors', () => {
  const wrong = [
    // @ts-expect-error: no such field
    me.ポイント,
    // @ts-expect-error: a password can't be read
    me.Password,
    // @ts-expect-error: a number is no text
    me.ポイント数.is('10'),
    // @ts-expect-error: a member is no shop
    update(me, { 利用店舗: me }),
    // @ts-expect-error: no such field to write
    update(me, { ポイント: 10 }),
    // @ts-expect-error: no such flag
    all(クーポン).where(coupon => coupon.初回),
    // @ts-expect-error: no such screen, whatever its blanks
    screen(' クーボン', () => []),
    // @ts-expect-error: an action can depend on one test only
    () => when(me.管理者, when(me.登録フォーム, navigate('ホーム'))),
    // @ts-expect-error: no such animation
    lottie('wait'),
    // @ts-expect-error: no such icon
    button('OK', null, { icon: 'hoome' }),
  ];
  // Whatever the compiler says: there is no way to a password.
  expect(wrong.slice(0, 2)).toEqual([undefined, undefined]);
});

const notices = all(お知らせ);

test.each<[string, () => Content]>([
  // @ts-expect-error: no such screen
  ['The app has no screen "クーボン".', () => button('OK', navigate('クーボン'))],
  // @ts-expect-error: no such picture
  ['The app has no picture "logoo".', () => image('logoo')],
  // @ts-expect-error: no such prop
  ['Button has no prop "shadows".', () => button('OK', null, { shadows: true })],
  // @ts-expect-error: no such prop of a row
  ['SimpleList has no prop "firstLin".', () => simpleList(notices, () => ({ firstLin: {} }))],
  // @ts-expect-error: no such prop of a row's first line
  ['SimpleList has no prop "firstLine.tex".', () => simpleList(notices, () => ({ firstLine: { tex: '' } }))],
])('past the compiler it says: %s', (message, content) => {
  expect(() => expand(screen('ホーム', content), names)).toThrow(message);
});
