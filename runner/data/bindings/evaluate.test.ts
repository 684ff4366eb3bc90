/*
 * Checks what evaluateBinding and getObjectBinding give for sources of many kinds, from a few
 * small store states and contexts. The shared state, context and sources at the top are read by
 * several tests and changed by none. Most tests pass sources through valuesOf and compare whole
 * arrays, so the expected values stand in the order of the sources. The list test builds its own
 * state, because a list is found by a binding's or object's id and not by walking its source.
 * Dates are derived from one fixed moment, so no result hangs on the clock.
 */
import type { ValueSource } from '../../definition/binding';
import { toStoredDateText, toStoredDayText } from '../pure/dates';
import { evaluateBinding, getObjectBinding } from './evaluate';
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
  stateWith,
} from '../testing/salon';

const aoyama = { id: 1, name: 'Ostrel 青山' };
/**
 * The users_count of 12 differs from the two users held here, so the expected count of 12 can't
 * come from counting the array. The users mix a bare id with a record, and the cost is null so
 * that a sum must cope with a missing number.
 */
const cut = { id: 10, title: 'カット', cost: null, shop: 1, users: [7, { id: 8 }], users_count: 12 };
/**
 * The same dropdown has a choice outside the rows (11) and one within row1 (10), which tells
 * whether a lookup respects the row.
 */
const state = stateWith({
  userId: 7,
  tables: {
    users: [{ id: 7, points: 1200, shop: 1, until: '2027-01-31T15:00:00.000Z', friends: [7] }],
    shops: [aoyama],
    coupons: [cut, { id: 11, title: 'カラー', cost: 200, shop: { id: 2, name: 'old name' } }],
  },
  inputs: { code: '12', 'row1.note': 'typed', choice: 11, 'row1.choice': 10 },
});
/**
 * Built from local parts, like the expected start of day, so the tests hold in any time zone.
 * Month 0 is January.
 */
const now = new Date(2027, 0, 5, 15, 30).getTime();
const context = contextWith({
  now,
  getParams: () => ({ 'd.coupons': 10, named: 'x', picked: 11 }),
  // One row is a stored record, the other has its title only in a cell; any other id gives null,
  // which the case for 'elsewhere' expects.
  getBinding: id =>
    ({ list: cut, table: { id: 12, cells: [{ fieldId: 'title', value: 'パーマ' }] } })[id] ?? null,
  getBindingsList: () => ['row1'],
  getActionArguments: index => ['scanned'][index],
  getCreatedObject: () => 11,
});
const points = field(me, 'points', 'number');
const shownPoints = binding('points', points, { format: { type: 'commas' } });

const valuesOf = (sources: readonly ValueSource[], from = state) =>
  sources.map(source => evaluateBinding(from, source, context));

test('texts join what is there and drop what is missing', () => {
  const missing = binding('x', field(me, 'nothing'));
  // The last text starts with 1 - 1: a zero must be printed as '0' and not dropped as missing.
  const texts = [
    ['Points: ', shownPoints, ' pt'],
    ['Points: ', missing, ' pt'],
    [formula(['subtraction', 1, 1]), binding('y', field(me, 'nothing'))],
  ];
  expect(valuesOf(texts)).toEqual(['Points: 1,200 pt', 'Points:  pt', '0']);
  // The format applies only to what is shown: the formula adds 1 to the raw 1200, not to '1,200'.
  expect(valuesOf([shownPoints, formula(['sum', shownPoints, '1'])])).toEqual(['1,200', 1201]);
});

test('each source gives its value', () => {
  // With 'choice' the chosen coupon is 11; with the path ['list', 'choice'] the key becomes
  // 'row1.choice' and the coupon is 10.
  const chosenIn = (selectObjectId: string | readonly string[]) =>
    data('coupons', { selector: { type: 'SELECT_VALUE_SELECTOR', selectObjectId } });
  const coupon = chosenIn('choice');
  const created = data('coupons', { selector: { type: 'CREATED_OBJECT' } });
  const cases: readonly (readonly [ValueSource, unknown])[] = [
    [myShopName, 'Ostrel 青山'],
    [field(fromRoute('coupons'), 'title'), 'カット'],
    [field(rowOf('coupons', 'list'), 'title'), 'カット'],
    [field(rowOf('coupons', 'table'), 'title'), 'パーマ'],
    [rowOf('coupons', 'elsewhere'), null],
    [field(coupon, 'title'), 'カラー'],
    [field(chosenIn(['list', 'choice']), 'title'), 'カット'],
    [field(created, 'title'), 'カラー'],
    // A related record that isn't held in its own table is read as it came.
    [field(related(coupon, 'shop', 'shops'), 'name'), 'old name'],
    [{ type: 'count', dataType: 'number', source: many(rowOf('coupons', 'list'), 'users', 'users') }, 12],
    [{ type: 'input', dataType: 'text', objectId: 'code' }, '12'],
    [{ type: 'input', dataType: 'text', objectId: ['list', 'note'] }, 'typed'],
    [{ type: 'param', dataType: 'text', paramId: 'named' }, 'x'],
    [field({ type: 'param', dataType: 'object', paramId: 'picked', tableId: 'coupons' }, 'cost'), 200],
    [{ type: 'actionArgument', dataType: 'text', argumentIndex: 0 }, 'scanned'],
    [{ type: 'dateTime', dataType: 'date', options: { offset: -0.5 } }, toStoredDateText(now - 43_200_000)],
    [
      { type: 'dateTime', dataType: 'date', options: { offset: 14, startOfDay: true } },
      toStoredDateText(new Date(2027, 0, 19).getTime()),
    ],
    [{ type: 'dateTime', dataType: 'dateOnly' }, toStoredDayText(now)],
    [
      {
        type: 'autosave',
        dataType: 'boolean',
        source: many(rowOf('coupons', 'list'), 'users', 'users'),
        value: me,
      },
      true,
    ],
    [
      binding('linked', {
        type: 'autosave',
        dataType: 'boolean',
        source: many(me, 'friends', 'users'),
        value: me,
      }),
      true,
    ],
  ];
  expect(valuesOf(cases.map(([source]) => source))).toEqual(cases.map(([, expected]) => expected));
});

test('a selected record that is not held is known by its id only while nothing of its table is', () => {
  const visitor = stateWith({ tables: { users: [{ id: 8 }] } });
  const early = stateWith({ userId: 7 });
  const withOthers = stateWith({ userId: 7, tables: { users: [{ id: 8 }] } });
  expect([visitor, early, withOthers].map(from => valuesOf([me], from)[0])).toEqual([
    undefined,
    { id: 7 },
    undefined,
  ]);
});

test('a list shows the records fetched for it, and tells "not loaded" from "empty"', () => {
  // This id has no list in the state: getObjectBinding must replace it with the object's id.
  const coupons = binding('any id', data('coupons'));
  const sum = binding('coupons sum', {
    type: 'sum',
    dataType: 'number',
    fieldId: 'cost',
    source: data('coupons'),
  });
  const mine = binding('coupons mine', many(me, 'coupons', 'coupons'));
  // No coupon 99 is held, so the list of three ids must show two records, in the fetched order 11,
  // 10.
  const fetched = stateWith({
    userId: 7,
    tables: state.data.tables.coupons && { coupons: Object.values(state.data.tables.coupons) },
    lists: {
      'coupons list': [11, 10, 99],
      'coupons sum': [10, 11],
      'coupons mine': [10],
      'coupons none': [],
    },
  });
  const shown = (from: typeof state, id: string) =>
    getObjectBinding(from, { id, dataBinding: coupons }, contextWith());
  expect(shown(fetched, 'coupons list')).toMatchObject([{ id: 11 }, { id: 10 }]);
  expect([shown(fetched, 'coupons none'), shown(state, 'coupons list')]).toEqual([[], undefined]);
  expect(evaluateBinding(fetched, sum, contextWith())).toBe(200);
  expect(evaluateBinding(fetched, mine, contextWith())).toMatchObject([{ id: 10 }]);
  // Without a user nothing will ever fill the list, so it is empty; for user 7 it may still
  // arrive, so it stays undefined.
  const ofVisitor = evaluateBinding(stateWith({}), mine, contextWith());
  expect([ofVisitor, evaluateBinding(stateWith({ userId: 7 }), mine, contextWith())]).toEqual([
    [],
    undefined,
  ]);
});
