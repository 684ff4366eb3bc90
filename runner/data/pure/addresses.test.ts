import { encodeQuery, joinURL, normalizeURL, parametrizeURL, parseQuery } from './addresses';

test('parts are joined with one slash, and parameters stay in their segment', () => {
  expect(joinURL('https://a.example/v1/', '/people/', 'x')).toBe('https://a.example/v1/people/x');
  expect(parametrizeURL('/people/:id/:missing', { id: 'a/b ?' })).toBe('/people/a%2Fb%20%3F/');
  expect(() => parametrizeURL('/people/:id', { id: '..' })).toThrow('part of an address');
});

test.each([
  ['', ''],
  ['shop.example/a b+c', 'https://shop.example/a%20b%20c'],
  ['http://shop.example/a b', 'http://shop.example/a%20b'],
  [' Https://Shop.example/a\n', 'https://Shop.example/a'],
  [' \u3000', ''],
  ['tel:03-0000-0001', 'tel:03-0000-0001'],
  ['tel:０３－００００－０００１（代表）', 'tel:03-0000-0001'],
  ['tel:+81(3)0000 0001 (10:00-19:00)', 'tel:+81(3)00000001'],
  ['mailto:a+b@example.com', 'mailto:a+b@example.com'],
])('the link "%s" opens as "%s"', (link, address) => expect(normalizeURL(link)).toBe(address));

test('a query keeps nested members, and hands back every leaf as a text', () => {
  const query = encodeQuery({ screen: 'あ b', params: { 'd.t': 5, on: true, none: null }, none: undefined });
  expect(query).toBe('screen=%E3%81%82%20b&params%5Bd.t%5D=5&params%5Bon%5D=true');
  expect(parseQuery(query)).toEqual({ screen: 'あ b', params: { 'd.t': '5', on: 'true' } });
  expect(parseQuery('a=1+2&b=50%&c=x=y')).toEqual({ a: '1 2', b: '50%', c: 'x=y' });
  parseQuery('__proto__[admin]=1');
  expect({}).not.toHaveProperty('admin');
});
