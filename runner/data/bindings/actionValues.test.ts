import type { ActionItem } from '../../definition/action';
import type { Condition, ValueSource } from '../../definition/binding';
import { getActionSourceValue, getSingleActionDependencies, type ActionValue } from './actionValues';
import { evaluateCondition } from './conditions';
import { addRelatedBindings } from './relatedBindings';
import {
  app,
  binding,
  contextWith,
  data,
  field,
  formula,
  fromRoute,
  fromService,
  me,
  related,
  rowOf,
  stateWith,
} from '../testing/salon';

const picture = { url: 'p.png', filename: 'p' };
const state = stateWith({
  userId: 7,
  tables: {
    users: [{ id: 7, points: 500, icon: picture, visits: null }],
    coupons: [fromService({ id: 3, shop: { id: 1 }, menu: null })],
    codes: [
      { id: 1, code: 4649 },
      { id: 2, code: null },
    ],
  },
  lists: { 'users all': [7] },
  inputs: { code: '12', 'r1.note': 'x', blank: '', birthday: new Date(2027, 2, 4, 0, 30).toISOString() },
});
const context = contextWith({
  getCreatedObject: () => 3,
  getBindingsList: () => ['r1'],
  getBinding: id => state.data.tables.codes?.[id] ?? null,
});
const typed = (objectId: string | string[], dataType: 'text' | 'number' | 'date' | 'dateOnly' = 'text') =>
  ({ type: 'input', dataType, objectId }) as const;
const points = field(me, 'points', 'number');
const gone = fromRoute('gone');
const created = data('coupons', { selector: { type: 'CREATED_OBJECT' } });

test('values are reduced to what a request can carry', () => {
  const cases: readonly (readonly [ValueSource | undefined, ActionValue])[] = [
    [me, { value: 7 }],
    [field(me, 'icon', 'image'), { value: picture }],
    [{ type: 'imageBinding', imageType: 'uploaded', filename1x: picture }, { value: picture }],
    [binding('users all', data('users')), { value: [7] }],
    [data('users'), { value: null }],
    [typed('code', 'number'), { value: 12, inputId: 'code' }],
    [binding('b', typed('code', 'number')), { value: '12' }],
    [typed('birthday', 'dateOnly'), { value: '2027-03-04', inputId: 'birthday' }],
    [binding('b', points, { format: { type: 'commas' } }), { value: 500 }],
    [false, { value: false }],
    [undefined, { value: null }],
    [formula(['sum', field(me, 'visits', 'number'), 1]), { value: 1 }],
    [formula(field(me, 'visits', 'number')), { value: null }],
    // A coupon that belongs to no menu has no menu's name.
    [field(related(created, 'menu', 'menus'), 'name'), { value: null }],
    // Written down, these would wipe what is stored.
    [formula(['subtraction', points, field(gone, 'cost')]), { value: null, isUnknown: true }],
    [formula(['product', points, 'x']), { value: null, isUnknown: true }],
    [formula(['division', points, 0]), { value: Infinity, isUnknown: true }],
    [field(gone, 'title'), { value: null, isUnknown: true }],
    [related(gone, 'shop', 'shops'), { value: null, isUnknown: true }],
    [['For ', binding('b', field(gone, 'title'))], { value: 'For ', isUnknown: true }],
  ];
  const values = cases.map(([source]) => getActionSourceValue(state, source, context));
  expect(values).toEqual(cases.map(([, expected]) => expected));
});

test('the values of an action lie under the paths of its options', () => {
  const conditional: Condition = {
    ...binding('when', points),
    comparator: '>',
    comparison: typed(['list', 'note']),
  };
  const action: ActionItem = {
    id: 'a',
    actionType: 'updateObject',
    options: {
      bindingId: me,
      fields: [
        { fieldId: 'icon', source: 'new.png', fileName: 'new' },
        { fieldId: 'points', source: formula(['sum', points, typed('code')]) },
        { fieldId: 'until', source: typed('day', 'date') },
      ],
      conditional,
    },
  };
  expect(getSingleActionDependencies(state, action, context)).toEqual([
    {
      conditional: { value: 500 },
      conditionalComparison: { value: 'x', inputId: ['list', 'note'] },
      bindingId: { value: 7 },
      fields: {
        icon: { value: { url: 'new.png', filename: 'new' } },
        points: { value: 512 },
        until: { value: null, inputId: 'day' },
      },
      previous: { points: { value: 500 } },
    },
    ['r1.note', 'code'],
  ]);
});

test('an empty staff code matches no stored code, not even a missing one', () => {
  const holds = (row: string, input: string, comparator: '==' | '!=') => {
    const code = field(rowOf('codes', row), 'code', 'number');
    const conditional: Condition = { ...binding('when', code), comparator, comparison: typed(input) };
    const action: ActionItem = { id: 'a', actionType: 'logout', options: { conditional } };
    const [values] = getSingleActionDependencies(state, action, context);
    const [left, right] = [values.conditional, values.conditionalComparison] as readonly ActionValue[];
    return evaluateCondition(left?.value, comparator, 'number', right?.value);
  };
  const tried = [
    ['1', 'blank'],
    ['2', 'blank'],
    ['2', 'never typed'],
    ['1', 'code'],
  ] as const;
  expect(tried.map(([row, input]) => holds(row, input, '=='))).toEqual([false, false, false, false]);
  expect(tried.map(([row, input]) => holds(row, input, '!='))).toEqual([true, true, true, true]);
});

test('a created record brings the records that it belongs to', () => {
  expect(addRelatedBindings({ 'd.coupons': 3 }, state, app)).toEqual({ 'd.shops': 1, 'd.coupons': 3 });
  expect(addRelatedBindings({ 'd.coupons': 3, 'd.shops': 2 }, state, app)).toMatchObject({ 'd.shops': 2 });
});
