import type { Branding } from '../definition/app';
import { normalizeAttributes } from './normalizeAttributes';
import { normalizeStyles } from './normalizeStyles';

const font = { family: 'Noto Sans JP' };
const branding: Branding = {
  text: '#222222',
  primary: '#ffffff',
  secondary: '#123456',
  background: '#eeeeee',
  fonts: { body: font, heading: font },
};

test.each([
  ['a token', { color: '@secondary' }, { color: '#123456' }],
  ['a shade of the primary colour', { color: '@primaryDark' }, { color: 'rgb(217, 217, 217)' }],
  ['white on dark', { fill: '@secondary', color: '@contrast:fill' }, { fill: '#123456', color: '#fff' }],
  [
    'the text colour on light',
    { fill: 'yellow', color: '@contrast:fill' },
    { fill: 'yellow', color: '#222222' },
  ],
  ['what lies deeper', { tabs: [{ color: '@text' }] }, { tabs: [{ color: '#222222' }] }],
  ['nothing else', { text: '@salon', size: 3 }, { text: '@salon', size: 3 }],
])('resolves %s', (_, attributes, expected) => {
  const resolved = normalizeAttributes(attributes, branding);
  expect(resolved).toEqual(expected);
  expect(normalizeAttributes(resolved, branding)).toBe(resolved);
});

test("a kit's text takes the manifest's style, and over it the object's own", () => {
  const prop = { name: 'label', type: 'text', styles: { fontSize: 11, fontWeight: 'bold' } } as const;
  const attributes = {
    fontSize: 30,
    fill: '#000',
    styles: { label: { fontWeight: 500, color: '@contrast:fill' } },
  };
  expect(normalizeStyles(prop, attributes, branding)).toEqual({
    fontSize: 11,
    fontWeight: '500',
    color: '#fff',
  });
});
