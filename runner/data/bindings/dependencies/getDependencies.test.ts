import type { ActionItem } from '../../../definition/action';
import type { Binding, ListOptions } from '../../../definition/binding';
import { decodeColumnFilter } from '../columnFilter';
import { getDependencies } from './getDependencies';
import type { FetchDependency } from './dependency';
import { getInputDependencies, getInputsDifferent } from './inputDependencies';
import {
  binding,
  contextWith,
  data,
  field,
  formula,
  fromRoute,
  many,
  me,
  myShopName,
  related,
  rowOf,
  screenWith,
  stateWith,
} from '../../testing/salon';

const state = stateWith({
  userId: 7,
  tables: { users: [{ id: 7, shop: 1 }], shops: [{ id: 1, name: 'Ostrel 青山' }] },
});
const context = contextWith({ getParams: () => ({ 'd.coupons': 10 }) });
const screenOf = (...bindings: readonly Binding[]) =>
  screenWith(Object.fromEntries(bindings.map(each => [each.id, each])));
const ask = (bindings: readonly Binding[], from = state) =>
  getDependencies(screenOf(...bindings), from, context);
const coupons = (id: string, options: ListOptions = {}, more: Partial<Binding> = {}) =>
  binding(id, data('coupons', { options }), more);

const chosen = data('shops', { selector: { type: 'SELECT_VALUE_SELECTOR', selectObjectId: 'choice' } });

const aList: Partial<FetchDependency> = { id: null, tableId: 'coupons', filter: null, limit: null };

test('bindings that need the same records share one request', () => {
  const now = { type: 'dateTime', dataType: 'date' } as const;
  const filter = [{ fieldId: 'lastDay', comparator: '>', comparison: now }] as const;
  const cases: readonly (readonly [readonly Binding[], readonly Partial<FetchDependency>[]])[] = [
    [
      [coupons('a', { limit: '1' }), coupons('b', { limit: '4' })],
      [{ ...aList, limit: 4, bindingId: ['a', 'b'] }],
    ],
    [[coupons('a', { limit: '1' }), coupons('b')], [aList]],
    [
      [coupons('a', { filter }), coupons('b', { filter }), coupons('c')],
      [{ bindingId: ['a', 'b'] }, aList],
    ],
    // Whoever needs all records gets them.
    [[coupons('a', {}, { options: { paginate: true } }), coupons('b')], [{ paginate: false }]],
    [
      [coupons('a', {}, { options: { paginate: true, listenForChanges: true } })],
      [{ paginate: true, listenForChanges: true }],
    ],
    // A list that pages by itself shares with nobody.
    [
      [coupons('a', {}, { options: { manualPagination: true } }), coupons('b')],
      [
        { pagedBy: 'a', paginate: true, bindingId: ['a'] },
        { paginate: false, bindingId: ['b'] },
      ],
    ],
    [
      [
        binding('a', myShopName),
        binding('b', field(me, 'points')),
        binding('c', field(fromRoute('coupons'), 'title')),
      ],
      [
        { tableId: 'users', id: 7, includes: ['shop'], isCurrentUser: true, bindingId: ['a', 'b'] },
        { tableId: 'coupons', id: 10, includes: [], isCurrentUser: false },
      ],
    ],
    [
      [binding('a', many(related(me, 'shop', 'shops'), 'coupons', 'coupons'))],
      [{ ...aList, filter: { tableId: 'users', id: 7, path: ['shop', 'coupons'] } }],
    ],
    [
      [binding('a', data('coupons', { sort: { type: 'date', fieldId: 'created_at', direction: 'desc' } }))],
      [{ sort: '-created_at' }],
    ],
    [
      [
        binding('a', { type: 'count', dataType: 'number', source: data('coupons') }),
        coupons('b', { limit: '4' }),
      ],
      [
        { limit: null, bindingId: ['a'] },
        { limit: 4, bindingId: ['b'] },
      ],
    ],
    [[binding('a', now), binding('b', { type: 'input', dataType: 'text', objectId: 'code' })], []],
  ];
  for (const [bindings, expected] of cases) {
    const requests = ask(bindings);
    expect(requests).toMatchObject(expected);
    expect(requests).toHaveLength(expected.length);
  }
});

test("a list's request brings what its rows and its filter read", () => {
  const row = rowOf('coupons', 'list');
  const shopName = binding('filtered', field(related(row, 'shop', 'shops'), 'name'));
  const used = binding('used', many(row, 'users', 'users'));
  const filter = [
    { fieldId: 'isNormal', comparator: 'true' },
    { fieldId: shopName, comparator: '==', comparison: myShopName },
    { fieldId: used, comparator: 'listNotContains', comparison: me },
  ] as const;
  const screen = screenWith({
    list: binding('list binding', data('coupons', { options: { filter, limit: '4' } })),
    inner: binding('inner binding', many(rowOf('coupons', 'list binding'), 'menus', 'menus')),
    menuShop: binding('menuShop', field(related(rowOf('menus', 'inner'), 'shop', 'shops'), 'name')),
    winners: binding('winners', { type: 'count', dataType: 'number', source: many(row, 'winners', 'users') }),
    title: binding('title', field(row, 'title')),
  });
  const [list, member, ...others] = getDependencies(screen, state, context);
  expect(list).toMatchObject({
    tableId: 'coupons',
    bindingId: ['list'],
    includes: ['shop', 'users', 'menus', 'menus.shop'],
    counts: ['winners'],
    // One condition is left to the device, so the service can't pick the first four.
    limit: null,
  });
  expect(decodeColumnFilter(list?.columnFilter ?? '')).toEqual([
    [
      { value: 'true', type: 'true', field: 'isNormal' },
      {
        field: { targetTable: 'shops', mainFieldId: 'shop', id: 'name', dataType: 'text' },
        value: 'Ostrel 青山',
        type: '==',
      },
    ],
  ]);
  expect(member).toMatchObject({ tableId: 'users', id: 7, includes: ['shop'], bindingId: [] });
  expect(others).toEqual([]);
});

test('the service gets every group that is known, unless only the device can test one of them', () => {
  const used = binding('used', many(rowOf('coupons', 'a'), 'users', 'users'));
  const isUsed = { fieldId: used, comparator: 'listContains', comparison: me } as const;
  const isChosen = { fieldId: 'shop', comparator: '==', comparison: chosen } as const;
  const isNormal = { fieldId: 'isNormal', comparator: 'true' } as const;
  const [sent] = ask([coupons('a', { filter: [[isChosen], [isNormal]], limit: '4' })]);
  expect(sent?.limit).toBe(4);
  expect(decodeColumnFilter(sent?.columnFilter ?? '')).toMatchObject([[{ field: 'isNormal' }]]);
  const [unfiltered] = ask([coupons('a', { filter: [[isUsed], [isNormal]] })]);
  expect(unfiltered).toMatchObject({ columnFilter: '', includes: ['users'] });
});

test('a list that is compared with a record is asked for once that has arrived', () => {
  const shopName = binding('shop', field(related(rowOf('coupons', 'a'), 'shop', 'shops'), 'name'));
  const filter = [{ fieldId: shopName, comparator: '==', comparison: myShopName }] as const;
  const tablesAsked = (from: typeof state) =>
    ask([coupons('a', { filter })], from).map(({ tableId }) => tableId);
  expect(tablesAsked(stateWith({ userId: 7 }))).toEqual(['users']);
  expect(tablesAsked(state)).toEqual(['coupons', 'users']);
});

test('without a session nothing of the member is asked for, and everything else is', () => {
  const log = jest.spyOn(console, 'warn').mockImplementation();
  const visitor = stateWith({});
  const mine = binding('mine', many(me, 'coupons', 'coupons'));
  expect(ask([binding('name', myShopName), mine, coupons('all')], visitor)).toMatchObject([
    { ...aList, bindingId: ['all'] },
  ]);
  expect(log).toHaveBeenCalledTimes(2);
  expect(String(log.mock.calls[0]?.[1])).toBe('Error: Selector failed: {"type":"CURRENT_USER_SELECTOR"}');
  log.mockRestore();
});

test('what actions read is fetched; only lists that are found again by an id are kept as lists', () => {
  const update: ActionItem = {
    id: 'u',
    actionType: 'updateObject',
    options: {
      bindingId: me,
      fields: [
        { fieldId: 'points', source: formula(['subtraction', field(fromRoute('coupons'), 'cost'), 1]) },
      ],
      conditional: {
        ...binding('when', field(data('codes'), 'code', 'number')),
        comparator: '==',
        comparison: 1,
      },
    },
  };
  const push: ActionItem = {
    id: 'p',
    actionType: 'pushNotification',
    options: { screenId: 's', title: 'Hi', body: 'Ho', audience: binding('audience', data('users')) },
  };
  // One that this runner doesn't know reads nothing.
  const dance = { id: 'd', actionType: 'dance', options: {} } as unknown as ActionItem;
  const screen = screenWith(
    {},
    { button: { tap: { type: 'action', eventType: 'tap', actions: [dance, update, push] } } },
  );
  const requests = getDependencies(screen, state, context);
  expect(requests.map(({ tableId, id, bindingId }) => [tableId, id, bindingId])).toEqual([
    ['codes', null, ['when']],
    ['users', 7, []],
    ['coupons', 10, []],
    ['users', null, ['audience']],
  ]);
  expect(getDependencies(screen, state, { ...context, now: 5 })).toEqual(requests);
});

test("a screen's requests follow the inputs that its lists are filtered by", () => {
  const typed = { type: 'input', dataType: 'text', objectId: 'search' } as const;
  const filter = [
    { fieldId: 'shop', comparator: '==', comparison: chosen },
    { fieldId: 'title', comparator: 'contains', comparison: binding('typed', typed) },
  ] as const;
  const label = binding(
    'label',
    field({ ...chosen, selector: { type: 'SELECT_VALUE_SELECTOR', selectObjectId: 'x' } }, 'name'),
  );
  const screen = screenOf(coupons('a', { filter }), label);
  expect(getInputDependencies(screen)).toEqual(['search', 'choice']);
  const differs = (after: object) =>
    getInputsDifferent(screen, { choice: 1, x: 1 }, { choice: 1, x: 1, ...after });
  expect([{ x: 2 }, { choice: 2 }, { search: '' }].map(differs)).toEqual([false, true, true]);
});
