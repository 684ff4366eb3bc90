import type { Route } from '../definition/action';
import {
  drawAhead,
  goBack,
  goForward,
  openLink,
  openPush,
  refuse,
  arrive,
  start,
  type Navigation,
} from './routeStack';

const targets = ({ stack }: Navigation) => stack.map(route => route.target);
const to = (target: string, more: Partial<Route> = {}): Route => ({ target, ...more });
const opened = (...screens: string[]) =>
  arrive(
    screens.slice(1).reduce((navigation, screen) => goForward(navigation, to(screen)), start(screens[0]!)),
  );

test('a screen knows what the one beneath it knew, and its own parameters win', () => {
  const first = goForward(start('home'), to('S1', { params: { a: 1, b: 1 } }));
  const second = goForward(first, to('S2', { params: { b: 2 } }));

  expect(second.stack[0].params).toEqual({ a: 1, b: 2 });
  expect(goBack(second).stack[0].params).toEqual({ a: 1, b: 1 });
});

test('a step forward takes what was drawn ahead if it leads to the very same; what nobody needed goes', () => {
  const home = start('home');
  const ready = ['list', 'notices'].reduce((now, target) => drawAhead(now, home.stack[0], to(target)), home);
  const [list, notices] = ready.ahead;

  expect(goForward(ready, to('list')).stack[0]).toBe(list);
  expect(goForward(ready, to('list')).ahead).toEqual([notices]);
  expect(arrive(goForward(ready, to('list'))).ahead).toEqual([]);
  expect(goForward(ready, to('list', { params: { shop: 1 } })).stack[0]).not.toBe(list);
  const elsewhere = goForward(home, to('shops'));
  expect(drawAhead(elsewhere, home.stack[0], to('list'))).toBe(elsewhere);
});

test('what is drawn while a screen leaves stays, and never twice the one that leaves', () => {
  const home = start('home');
  const draw = (now: Navigation, target: string) =>
    drawAhead(now, home.stack[0], to(target, { transition: 'TRANSITION_PUSH' }));
  const list = goForward(draw(home, 'list'), to('list', { transition: 'TRANSITION_PUSH' }));
  const back = ['list', 'notices', 'notices'].reduce(draw, goBack(arrive(list)));
  expect(arrive(back).ahead.map(({ target }) => target)).toEqual(['notices']);
});

test('each press of back takes one route, also while the last one is still leaving, and the first stays', () => {
  const modal = to('detail', { transition: 'TRANSITION_MODAL' });
  const detail = goForward(opened('home', 'list'), modal);

  const once = goBack(detail);
  expect(targets(once)).toEqual(['list', 'home']);
  expect(once.movement).toEqual({ leaving: expect.objectContaining({ target: 'detail' }) });

  const twice = goBack(once);
  expect(targets(twice)).toEqual(['home']);
  expect(goBack(twice)).toBe(twice);
});

test('a link shows its screen over the one it names, else over the first', () => {
  const now = opened('home', 'list', 'detail');

  expect(targets(openLink(now, { screen: 'coupon', prevScreen: 'coupons' }, 'home'))).toEqual([
    'coupon',
    'coupons',
  ]);
  expect(targets(openLink(now, { screen: 'coupon' }, 'home'))).toEqual(['coupon', 'home']);
  expect(openLink(now, { prevScreen: 'coupons' }, 'home')).toBe(now);
});

test('a push opens once, in place at once, and knows nothing of the screen beneath it', () => {
  const now = goForward(start('home'), to('list', { params: { shop: 1 } }));
  const pushed = openPush(now, to('notice'));

  expect(targets(pushed)).toEqual(['notice', 'list', 'home']);
  expect(pushed.stack[0].params).toEqual({});
  expect(pushed.movement).toBeNull();
  expect(openPush(pushed, to('notice', { params: { id: 7 } }))).toBe(pushed);
});

test.each([
  { open: ['home', 'list', 'admin'], leaves: ['home', 'list', 'home'] },
  { open: ['home', 'admin'], leaves: ['home'] },
  { open: ['admin', 'notice'], leaves: ['home', 'notice'] },
])('a refused screen among $open leaves $leaves', ({ open, leaves }) => {
  const now = opened(...open);
  const refused = now.stack.find(route => route.target === 'admin')!;
  expect(targets(refuse(now, refused, 'home')).reverse()).toEqual(leaves);
});
