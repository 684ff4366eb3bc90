/*
 * Checks which records a list binding shows, in what order, and when it hands back the very same
 * array. The tests build a state, wrap filter, sort and limit in a data binding, read it through
 * getObjectBinding and mostly compare the ids that come out. Nearly all share the coupons below,
 * so a change to one record shifts the expected ids of several tests. The clock comes from the
 * context, which keeps date comparisons repeatable.
 */
import type { ListOptions, SortSpec } from '../../definition/binding';
import type { StoredRecord } from '../../definition/record';
import { DAY, toStoredDayText } from '../pure/dates';
import { getObjectBinding } from './evaluate';
import {
  binding,
  contextWith,
  data,
  field,
  many,
  me,
  myShopName,
  related,
  rowOf,
  stateWith,
} from '../testing/salon';

const now = new Date(2027, 0, 5, 15).getTime();
/**
 * The rows cover a null cost, a null isNormal, a null lastDay, a tie at cost 100, titles that
 * differ only in case, and a shop given as an id, as an object with an id, or as null. Coupon 4
 * has no users field at all.
 */
const records = [
  { id: 1, title: 'b', cost: 100, isNormal: true, lastDay: toStoredDayText(now), shop: 1, users: [8] },
  { id: 2, title: 'C', cost: null, isNormal: true, lastDay: null, shop: { id: 1 }, users: [7, 8] },
  { id: 3, title: 'a', cost: 100, isNormal: null, lastDay: toStoredDayText(now - DAY), shop: 2, users: [] },
  { id: 4, title: 'B', cost: 50, isNormal: false, lastDay: toStoredDayText(now + DAY), shop: null },
];
/**
 * Member 7 belongs to shop 1, so a comparison with myShopName picks coupons 1 and 2. An unsorted
 * list must keep the order of the coupons passed in.
 */
const stateOf = (inputs = {}, coupons: readonly StoredRecord[] = records) =>
  stateWith({
    userId: 7,
    tables: {
      coupons,
      users: [{ id: 7, shop: 1 }],
      shops: [
        { id: 1, name: 'Ostrel 青山' },
        { id: 2, name: 'Ostrel 京都' },
      ],
    },
    lists: { 'coupons list': coupons.map(({ id }) => id) },
    inputs,
  });
const context = contextWith({ now });

const list = (options: ListOptions, sort: SortSpec | null = null) =>
  binding('coupons list', data('coupons', { options, sort }));
/**
 * Despite the cast, the result is undefined while the filter is loading.
 */
const show = (dataBinding: ReturnType<typeof list>, state = stateOf()) =>
  getObjectBinding(state, { id: 'coupons list', dataBinding }, context) as typeof records;
const idsOf = (options: ListOptions, sort?: SortSpec, state = stateOf()) =>
  show(list(options, sort), state).map(({ id }) => id);

const row = rowOf('coupons', 'list');
const shopName = binding('shop name', field(related(row, 'shop', 'shops'), 'name'));
const users = binding('users', many(row, 'users', 'users'));
const today = { type: 'dateTime', dataType: 'date' } as const;
const choice = data('shops', { selector: { type: 'SELECT_VALUE_SELECTOR', selectObjectId: 'choice' } });

test('a list keeps the records that pass one of its groups', () => {
  const isNormal = { fieldId: 'isNormal', comparator: 'true' } as const;
  const isCheap = { fieldId: 'cost', comparator: '<', comparison: '60' } as const;
  const cases: readonly (readonly [ListOptions['filter'], readonly number[]])[] = [
    [[], [1, 2, 3, 4]],
    [[isNormal, { fieldId: 'cost', comparator: '==', comparison: '100' }], [1]],
    [
      [[isCheap], [isNormal]],
      [4, 1, 2],
    ],
    [[{ fieldId: 'isNormal', comparator: 'false' }], [3, 4]],
    [[{ fieldId: 'cost', comparator: '==', comparison: '' }], [2]],
    // The last day counts, and a coupon without one has no end.
    [[{ fieldId: 'lastDay', comparator: '>', comparison: today }], [1, 2, 4]],
    [[{ fieldId: shopName, comparator: '==', comparison: myShopName }], [1, 2]],
    [[{ fieldId: users, comparator: 'listNotContains', comparison: me }], [1, 3, 4]],
  ];
  // Order counts too: with two groups, coupon 4 from the first comes before 1 and 2 from the
  // second.
  expect(cases.map(([filter]) => filter && idsOf({ filter }))).toEqual(cases.map(([, ids]) => ids));
});

test('a list waits for the record that it is compared with, unless there is none', () => {
  const filter = [{ fieldId: shopName, comparator: '==', comparison: myShopName }] as const;
  const held = stateOf();
  const holding = (data: object) => ({ ...held, data: { ...held.data, ...data } });
  const others = { ...held.data.tables, users: { 8: { id: 8 } } };
  // In turn: the member is loaded, is still awaited, is marked as missing, and nobody is signed
  // in. Only the second case leaves the list undefined. In the last two the comparison has no
  // value, so its condition drops out and all four coupons pass.
  const shown = [
    held,
    holding({ tables: others }),
    holding({ tables: others, missing: { 'users.7': true } }),
    { ...held, auth: { ...held.auth, tokens: {} } },
  ].map(state => show(list({ filter }), state)?.map(({ id }) => id));
  expect(shown).toEqual([[1, 2], undefined, [1, 2, 3, 4], [1, 2, 3, 4]]);
});

test('a choice narrows a list, or lets more of it in, once it is made', () => {
  const isChosen = { fieldId: 'shop', comparator: '==', comparison: choice } as const;
  const isCheap = { fieldId: 'cost', comparator: '<', comparison: 60 } as const;
  const shown = (filter: ListOptions['filter']) =>
    [undefined, null, 2, 1].map(id =>
      idsOf({ ...(filter && { filter }) }, undefined, stateOf({ choice: id })),
    );
  expect(shown([isChosen])).toEqual([[1, 2, 3, 4], [1, 2, 3, 4], [3], [1, 2]]);
  // An unmade choice removes its own group and leaves the cheap one, hence coupon 4 alone. With
  // shop 2 chosen, coupon 3 comes first and the second group adds 4.
  expect(shown([[isChosen], [isCheap]])).toEqual([[4], [4], [3, 4], [1, 2, 4]]);
});

test('sorting is stable in both directions and leaves missing values to the end', () => {
  const by = (fieldId: string, direction?: 'asc' | 'desc'): SortSpec => ({
    type: 'text',
    fieldId,
    ...(direction && { direction }),
  });
  // Coupons 1 and 3 tie at 100 and keep that order both ways, so descending is not ascending
  // reversed. Coupon 2 has no cost and stays last in both. Titles are compared without regard to
  // case.
  expect([
    idsOf({}, by('cost')),
    idsOf({}, by('cost', 'desc')),
    idsOf({}, by('title')),
    idsOf({}, by('title', 'desc')),
    idsOf({}, by('isNormal', 'desc')),
    idsOf({ limit: '1' }, by('cost', 'desc')),
  ]).toEqual([[4, 1, 3, 2], [1, 3, 4, 2], [3, 1, 4, 2], [2, 1, 4, 3], [1, 2, 4, 3], [1]]);
});

test('places are sorted by their distance from the given point', () => {
  const place = (latitude: number) => ({
    coordinates: { latitude, longitude: 135 },
    fullAddress: '',
    name: '',
  });
  const shops = [
    { id: 1, at: null },
    { id: 2, at: place(30) },
    { id: 3, at: place(35) },
  ];
  const sort: SortSpec = {
    type: 'location',
    fieldId: 'at',
    reference: { source: { type: 'deviceLocation', dataType: 'location' }, fallback: place(34) },
  };
  const state = stateWith({ tables: { shops }, lists: { 'shops list': [1, 2, 3] } });
  const dataBinding = binding('x', data('shops', { sort }));
  // Seen from latitude 34, shop 3 is one degree away and shop 2 four; shop 1 has no place and goes
  // last.
  const shown = getObjectBinding(state, { id: 'shops list', dataBinding }, context);
  expect(shown).toMatchObject([{ id: 3 }, { id: 2 }, { id: 1 }]);
});

test('a list stays the same while nothing on show changes', () => {
  const filter = [{ fieldId: shopName, comparator: '==', comparison: myShopName }] as const;
  const dataBinding = list({ filter }, { type: 'number', fieldId: 'cost' });
  const state = stateOf();
  const before = show(dataBinding, state);
  const typing = { ...state, formInputs: { ...state.formInputs, values: { note: 'x' } } };
  // The filter reads the shop through another record, so the tables object counts among the
  // operands of the remembered result. A new table makes the filter run again, and the equal
  // outcome must give way to the old array.
  const otherTable = {
    ...state,
    data: { ...state.data, tables: { ...state.data.tables, notices: { 1: { id: 1 } } } },
  };
  const renamed = stateOf({}, [{ ...records[0]!, title: 'new' }, ...records.slice(1)]);
  expect([show(dataBinding, typing) === before, show(dataBinding, otherTable) === before]).toEqual([
    true,
    true,
  ]);
  expect(show(dataBinding, renamed)).toMatchObject([{ title: 'new' }, { id: 2 }]);
});

test('a condition that fails costs only the record that it tests', () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const broken: StoredRecord = {
    id: 9,
    // The getter throws as soon as the condition reads the field.
    get cost() {
      throw new Error('broken');
    },
  };
  const state = stateOf({}, [broken, records[3]!]);
  expect(idsOf({ filter: [{ fieldId: 'cost', comparator: '<', comparison: 60 }] }, undefined, state)).toEqual(
    [4],
  );
  expect(log).toHaveBeenCalledWith('filter error:', expect.any(Error));
  log.mockRestore();
});
