import { labelText } from './labelText';

type Label = Parameters<typeof labelText>[0];

const label = (attributes: object = {}, dataBinding?: object) =>
  ({ attributes, dataBinding }) as unknown as Label;
const setText = { bindingType: 'setText' };

test.each([
  ['cuts a long text and trims it', label({ maxLength: 5 }), '  abcdefghijk', undefined, 'abc...'],
  ['leaves a text that just fits', label({ maxLength: 5 }), 'abcde', undefined, 'abcde'],
  ['never cuts through a character', label({ maxLength: 2 }), '𠮷野家', undefined, '𠮷野...'],
  ['never cuts without a limit', label({ maxLength: 0 }), 'abcdef', undefined, 'abcdef'],
  ['never cuts a number', label({ maxLength: 2 }), 1234, undefined, '1234'],
  ['shows zero', label(), 0, undefined, '0'],
  ['shows nothing for false', label(), false, undefined, ''],
  ['shows nothing for a missing value', label({ maxLength: 5 }), undefined, undefined, ''],
  ['prefers its own binding', label({}, setText), 'stored', 'bound', 'bound'],
  ['stays empty with an empty binding', label({}, setText), 'stored', undefined, ''],
  ['falls back to its stored text', label({}, { ...setText, includeDefault: true }), 'stored', '', 'stored'],
])('%s', (_, object, text, bindingData, expected) => {
  expect(labelText(object, text, bindingData)).toBe(expected);
});
