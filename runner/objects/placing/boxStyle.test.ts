import type { LayoutObject } from '../../definition/object';
import { getScreenDesign } from '../../layout/screenDesign';
import { objectOf, screenOf } from '../../layout/testing/screenOf';
import { boxStyle } from './boxStyle';

const bar = (layout: LayoutObject['layout']) =>
  objectOf('bar', 0, 56, {
    type: 'section',
    layout: { left: 0, right: 0, ...layout },
    responsivity: { verticalPositioning: 'FIXED_ON_SCROLL' },
  });

test.each([
  ['a top bar keeps its height', { top: 20 }, { top: 20, height: 56 }],
  ['a tab bar stands on the bottom edge', { bottom: 0 }, { bottom: 0, height: 56 }],
  ['what is held at both edges fills the room between', { top: 76, bottom: 56 }, { top: 76, bottom: 56 }],
])('%s', (_, layout, expected) => {
  const { nodes } = getScreenDesign(screenOf([], [bar(layout)]), 'mobile', {});
  expect(boxStyle(nodes.get('bar')!, undefined)).toEqual({
    position: 'absolute',
    left: 0,
    right: 0,
    ...expected,
  });
});
