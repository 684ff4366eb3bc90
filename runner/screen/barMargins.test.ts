import type { LayoutObject } from '../definition/object';
import type { ScreenComponent } from '../definition/screen';
import { getMarginBottom, getMarginTop } from './barMargins';

const bar = (height: number, layout: { top?: number; bottom?: number }) =>
  ({ type: 'section', layout, attributes: { width: 390, height } }) as LayoutObject;

test.each([
  ['a tab bar', [bar(56, { top: 867 })], 0, 56],
  [
    'a tab bar that hangs on the bottom edge, and a button above it',
    [bar(56, { bottom: 0 }), bar(48, { bottom: 72 })],
    0,
    120,
  ],
  ['a layer over the whole screen', [bar(903, { top: 20 })], 0, 0],
  ['a bar in the middle', [bar(56, { top: 700 })], 0, 0],
  [
    'bars at the top, and a web view that fills what they leave',
    [bar(56, { top: 20 }), bar(60, { top: 76 }), bar(700, { top: 136, bottom: 56 })],
    136,
    0,
  ],
  ['no bar', [], 0, 0],
])('the body keeps clear of %s', (_, children, top, bottom) => {
  const screen = { width: 390, height: 923, layout: { body: [], fixed: [{ children }] } };
  const margins = [getMarginTop, getMarginBottom].map(get =>
    get(screen as unknown as ScreenComponent, 'mobile'),
  );
  expect(margins).toEqual([top, bottom]);
});
