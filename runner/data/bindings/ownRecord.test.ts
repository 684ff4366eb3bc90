import type { ActionItem } from '../../definition/action';
import type { Condition, DataSource, FormulaNode } from '../../definition/binding';
import { binding, contextWith, data, field, formula, fromRoute, me, stateWith } from '../testing/salon';
import { decodeColumnFilter } from './columnFilter';
import { startEvaluation } from './evaluate';
import { getOwnCondition, getPreviousNumbers } from './ownRecord';

const points = binding('points', field(me, 'points', 'number'));
const visits = binding('visits', field(me, 'visits', 'number'));
const cost = binding('cost', field(fromRoute('coupons'), 'cost', 'number'));

test.each<[string, FormulaNode, boolean]>([
  ['points − cost', ['subtraction', points, cost], true],
  ['1 + points', ['sum', '1', points], true],
  ['(points − cost) + 10', ['sum', ['subtraction', points, cost], '10'], true],
  ['cost − points', ['subtraction', cost, points], false],
  ['points × 2', ['product', points, '2'], false],
  ['visits + 1', ['sum', visits, '1'], false],
  ['cost', cost, false],
])('what points are set to, %s, adds to them or takes from them: %#', (_, node, adds) => {
  const fields = [{ fieldId: 'points', source: formula(node) }];
  expect('points' in getPreviousNumbers({ bindingId: me, fields })).toBe(adds);
});

test('another record of the same table is not the one that is changed', () => {
  const fields = [{ fieldId: 'points', source: formula(['sum', points, '1']) }];
  expect(getPreviousNumbers({ bindingId: fromRoute('users'), fields })).toEqual({});
});

describe('the condition of an update goes to the service', () => {
  const coupon = { id: 3, cost: 100 };
  const context = contextWith({ getParams: () => ({ 'd.coupons': coupon.id }) });
  const evaluation = startEvaluation(stateWith({ tables: { coupons: [coupon] }, userId: 7 }), context, true);
  const filterOf = (conditional: Condition, bindingId: DataSource = me) => {
    const options = { bindingId, fields: [], conditional };
    const action: ActionItem = { id: 'a', actionType: 'updateObject', options };
    return decodeColumnFilter(getOwnCondition(action, evaluation));
  };

  test.each<[string, Condition, unknown]>([
    ['enough points', { ...points, comparator: '>=', comparison: cost }, { type: '>=', value: 100 }],
    ['no points at all', { ...points, comparator: '==' }, { type: '==', value: '' }],
    ['a flag', { ...points, comparator: 'true' }, { type: 'true', value: 'true' }],
  ])('%s', (_, conditional, entry) => {
    expect(filterOf(conditional)).toEqual([[{ field: 'points', ...(entry as object) }]]);
  });

  test('unless it asks about something else', () => {
    expect(filterOf({ ...cost, comparator: 'true' })).toBeNull();
    expect(filterOf({ ...points, comparator: 'true' }, data('users'))).toBeNull();
  });
});
