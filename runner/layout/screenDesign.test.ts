import { getScreenDesign, widthOf } from './screenDesign';
import { objectOf, screenOf } from './testing/screenOf';

const inSection = (layout: object) => {
  const child = objectOf('child', 0, 44, { layout });
  const section = objectOf('section', 0, 44, { layout: { left: 16, right: 16 }, children: [child] });
  return getScreenDesign(screenOf([section]), 'mobile', {}).nodes.get('child')!;
};

test.each([
  ['what is held at both sides grows with the window', { left: 8, right: 0 }, 390 - 32 - 8],
  ['a width in points stays', { left: 8, width: 100 }, 100],
  ['nobody knows a share beforehand', { left: '0%', width: '50%' }, undefined],
])('%s', (_, layout, expected) => expect(widthOf(inSection(layout), 390)).toBe(expected));
