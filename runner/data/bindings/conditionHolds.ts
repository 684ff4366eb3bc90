import type { Condition, ValueSource } from '../../definition/binding';
import type { StoreState } from '../store/state';
import { evaluateCondition, isEmpty } from './conditions';
import type { BindingEvalContext } from './context';
import { getBindingValue, startEvaluation } from './evaluate';
import { areLoading } from './presence';

/** Whether a condition of the screen holds now. */
export const conditionHolds = (
  state: StoreState,
  condition: Condition,
  context: BindingEvalContext,
): boolean => getConditionValue(state, getBindingValue(state, condition, context), condition, context);

/** The same for a value that has been read already. While it isn't known, nothing holds. */
export function getConditionValue(
  state: StoreState,
  value: unknown,
  condition: Condition,
  context: BindingEvalContext,
): boolean {
  const { source, comparator, comparison, comparatorOptions } = condition;
  const read = (operand: ValueSource | undefined) => getBindingValue(state, operand, context);
  const compared = read(comparison);
  const unknown = [value === undefined && condition, compared === undefined && comparison];
  if (areLoading(unknown, startEvaluation(state, context))) return false;
  return evaluateCondition(value, comparator, source.dataType, isEmpty(compared) ? undefined : compared, {
    radius: read(comparatorOptions?.radius),
    unit: read(comparatorOptions?.unit),
  });
}
