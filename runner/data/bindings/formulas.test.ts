/*
 * Checks what formulas yield for numbers, dates and random draws, read through evaluateBinding.
 * Much of it turns on two kinds of nothing: null means that there is no value, undefined that a
 * record or field isn't known yet. The shared state holds member 7 and three coupons, and the
 * route points at coupon 1.
 */
import type { FormulaNode } from '../../definition/binding';
import { toStoredDateText, toStoredDayText } from '../pure/dates';
import { evaluateBinding } from './evaluate';
import {
  contextWith,
  data,
  field,
  formula,
  fromRoute,
  fromService,
  me,
  related,
  stateWith,
} from '../testing/salon';

const now = new Date(2027, 0, 5, 15).getTime();
const context = contextWith({ now, getParams: () => ({ 'd.coupons': 1 }) });
const state = stateWith({
  userId: 7,
  tables: {
    users: [{ id: 7, points: 500, visits: null, never: null, shop: 3 }],
    coupons: [
      { id: 1, cost: 200, lastDay: '2027-01-31' },
      { id: 2, cost: '5' },
      { id: 3, cost: 4 },
    ],
  },
});
const early = stateWith({ userId: 7 });
/**
 * This record holds only a field set on the device, so whether points exists is still open. In the
 * one from the service, a field that is absent was never written and counts as 0 in a sum.
 */
const changedHere = stateWith({ userId: 7, tables: { users: [{ id: 7, visits: 3 }] } });
const neverWritten = stateWith({ userId: 7, tables: { users: [fromService({ id: 7 })] } });

const points = field(me, 'points', 'number');
const visits = field(me, 'visits', 'number');
const cost = field(fromRoute('coupons'), 'cost', 'number');
/**
 * Coupon 2 has its cost as text and is left out by the totals: 200 + 4 = 204, and 204 / 2 = 102.
 */
const total = (type: 'sum' | 'average' | 'minMax') =>
  ({ type, dataType: 'number', fieldId: 'cost', source: data('coupons') }) as const;

test('formulas compute with the raw values of loaded records', () => {
  const cases: readonly (readonly [FormulaNode, unknown])[] = [
    [['subtraction', points, cost], 300],
    [['sum', visits, '1'], 1],
    [['subtraction', points, visits], 500],
    [['product', visits, 2], null],
    [['round', '-2.5'], -2],
    [['round', ['division', 5, 2]], 3],
    [['division', '1', '0'], Infinity],
    [['division', '0', '0'], null],
    [visits, null],
    [['floor', ['miles', 35.6652, 139.7123, 35.1709, 136.8815]], 163],
    [total('sum'), 204],
    [total('average'), 102],
    // The shop that the member belongs to hasn't arrived.
    [['sum', field(related(me, 'shop', 'shops'), 'rank', 'number'), 1], undefined],
  ];
  const results = cases.map(([node]) => evaluateBinding(state, formula(node), context));
  expect(results).toEqual(cases.map(([, expected]) => expected));
  const next = formula(['sum', points, 1]);
  expect([early, changedHere, neverWritten].map(from => evaluateBinding(from, next, context))).toEqual([
    undefined,
    undefined,
    1,
  ]);
});

test('dates are moved by days', () => {
  const later = { type: 'dateTime', dataType: 'date', options: { offset: 30, startOfDay: true } } as const;
  const lastDay = field(fromRoute('coupons'), 'lastDay', 'dateOnly');
  const missing = field(me, 'never', 'date');
  const midnight = (day: number) => toStoredDateText(new Date(2027, 1, day).getTime());
  // Thirty days after January 5 is February 4. The same sum of January 31 and 1 gives a day text
  // or a local midnight, depending on the output type. A missing date stays null, although a
  // missing number would count as 0 in a sum.
  expect([
    evaluateBinding(state, formula(later, 'date'), context),
    evaluateBinding(state, formula(['sum', lastDay, 1], 'dateOnly'), context),
    evaluateBinding(state, formula(['sum', lastDay, 1], 'date'), context),
    evaluateBinding(state, formula({ type: 'dateTime', dataType: 'date' }, 'dateOnly'), context),
    evaluateBinding(state, formula(['sum', missing, 30], 'date'), context),
  ]).toEqual([midnight(4), '2027-02-01', midnight(1), toStoredDayText(now), null]);
});

test('a drawn number stays until the screen draws anew; an action draws each time', () => {
  const die = formula(['random', 1, 6]);
  // The seed of the screen and the id of the formula decide the number together, so either can be
  // varied alone.
  const draw = (seed: number, id: string) =>
    evaluateBinding({ ...state, random: { seed: 0.1, screens: { screen: seed } } }, { ...die, id }, context);
  const seeds = Array.from({ length: 300 }, (_, index) => index / 300);
  expect(draw(0.3, 'a')).toBe(draw(0.3, 'a'));
  expect(new Set(seeds.map(seed => draw(seed, 'a')))).toEqual(new Set([1, 2, 3, 4, 5, 6]));
  // One seed must not give every formula on a screen the same number.
  expect(new Set(seeds.map((_, index) => draw(0.3, `formula ${index}`))).size).toBe(6);
  // As an action the draw ignores the seed and is truly random; 300 draws leave next to no chance
  // of missing one of the six numbers.
  expect(new Set(seeds.map(() => evaluateBinding(state, die, context, true))).size).toBe(6);
});
