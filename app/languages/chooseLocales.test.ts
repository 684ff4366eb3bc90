import { chooseLocales } from './chooseLocales';

test.each([
  ['ja-JP', 'ja', ['ja']],
  ['en-GB', 'en', ['en-GB']],
  ['en-US', 'en', ['en']],
  ['fr-CA', 'en', ['fr-CA', 'en']],
  ['xx-YY', 'xx', ['en']],
  ['sr-Cyrl', 'sr', ['sr-Cyrl']],
])('a device set to %s (%s) loads %j', (tag, code, locales) => {
  expect(chooseLocales(tag, code)).toEqual(locales);
});
