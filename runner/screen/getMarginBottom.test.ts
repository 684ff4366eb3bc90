import type { LayoutObject } from '../definition/object';
import type { ScreenComponent } from '../definition/screen';
import { getMarginBottom } from './getMarginBottom';

const bar = (height: number, layout: { top?: number; bottom?: number }) =>
  ({ type: 'section', layout, attributes: { width: 390, height } }) as LayoutObject;

test.each([
  ['a tab bar', [bar(56, { top: 867 })], 56],
  [
    'a tab bar that hangs on the bottom edge, and a button above it',
    [bar(56, { bottom: 0 }), bar(48, { bottom: 72 })],
    120,
  ],
  ['a layer over the whole screen', [bar(903, { top: 20 })], 0],
  ['a bar in the middle', [bar(56, { top: 700 })], 0],
  ['a web view that fills what the bars leave', [bar(700, { top: 76, bottom: 56 })], 0],
  ['no bar', [], 0],
])('the body ends above %s', (_, children, margin) => {
  const screen = { width: 390, height: 923, layout: { body: [], fixed: [{ children }] } };
  expect(getMarginBottom(screen as unknown as ScreenComponent, 'mobile')).toBe(margin);
});
