import type { ApiDatasource } from '../../definition/schema';
import { apiURL, buildURL } from './databaseAddresses';

const table = { datasourceId: 'd1', tableId: 't_1' };
const fixed = 'imageMeta=true&evaluateBindings=true';

test.each([
  ['a table', table, `t_1?${fixed}&include=`],
  ['a list, its first page', { ...table, id: null, limit: 20, offset: 0 }, `t_1?${fixed}&include=&limit=20`],
  [
    'a filtered, sorted page',
    {
      ...table,
      appId: 'a',
      componentId: 's',
      bindingIds: ['b1', 'b2'],
      appVersion: '1.0',
      includes: ['c_a', 'c_b'],
      filter: { tableId: 't_2', id: 5, path: ['c_a'] },
      counts: ['c_a'],
      sort: '-c_x',
      sortReference: '1,2',
      limit: 20,
      offset: 40,
      columnFilter: 'W1+=',
      apiFilter: 'e30=',
    },
    `t_1?appId=a&componentId=s&bindingIds=b1%2Cb2&${fixed}&version=1.0&include=c_a%2Cc_b` +
      '&filter=%7B%22tableId%22%3A%22t_2%22%2C%22id%22%3A5%2C%22path%22%3A%5B%22c_a%22%5D%7D' +
      '&counts=c_a&sort=-c_x&sortReference=1%2C2&limit=20&offset=40&column_filter=W1%2B%3D&api_filter=e30%3D',
  ],
  ['a record, without keys of lists', { ...table, id: 7, sort: 'c_x', limit: 1 }, `t_1/7?${fixed}`],
  ['a check', { ...table, id: 7, validateMode: true }, `t_1/7?${fixed}&validateMode=true`],
  ['a relation', { ...table, id: 7, relation: ['c_a', 't_2', 8] }, `t_1/7/c_a/t_2/8?${fixed}`],
  ['an id from a link', { ...table, id: '7/../8?x' }, `t_1/7%2F..%2F8%3Fx?${fixed}`],
])('the address of %s', (_, address, expected) =>
  expect(buildURL('https://db.example/', address)).toBe(`https://db.example/databases/d1/tables/${expected}`),
);

test.each(['..', '.', ''])('the id "%s" is refused', id =>
  expect(() => buildURL('https://db.example', { ...table, id })).toThrow('address'),
);

test('endpoints that the app calls itself', () => {
  const people = {
    baseURL: 'people',
    endpoints: [
      { id: 'all', type: 'list', enabled: true },
      { id: 'one', type: 'detail', enabled: true },
      { id: 'find', type: 'list', url: '/search/:text' },
    ],
  } as const;
  const datasource: ApiDatasource = {
    type: 'api',
    baseURL: 'https://api.example/',
    collections: { people, empty: { baseURL: 'x', endpoints: [] } },
  };
  const address = { datasource, collectionId: 'people' };
  expect(apiURL({ ...address, endpointId: 'find', apiParams: { text: 'あ' } })).toBe(
    'https://api.example/search/%E3%81%82',
  );
  expect(apiURL({ ...address, id: 5 })).toBe('https://api.example/people/5');
  expect(apiURL({ ...address, id: null })).toBe('https://api.example/people/');
  expect(apiURL({ datasource, collectionId: 'empty' })).toBeNull();
});
