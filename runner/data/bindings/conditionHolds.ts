import type { Condition, ValueSource } from '../../definition/binding';
import type { StoreState } from '../store/state';
import { evaluateCondition, isEmpty } from './conditions';
import type { BindingEvalContext } from './context';
import { getBindingValue } from './evaluate';

/** Whether a condition of the screen holds now. */
export const conditionHolds = (
  state: StoreState,
  condition: Condition,
  context: BindingEvalContext,
): boolean => getConditionValue(state, getBindingValue(state, condition, context), condition, context);

/** The same for a value that has been read already. */
export function getConditionValue(
  state: StoreState,
  value: unknown,
  { source, comparator, comparison, comparatorOptions }: Condition,
  context: BindingEvalContext,
): boolean {
  const read = (operand: ValueSource | undefined) => getBindingValue(state, operand, context);
  const compared = read(comparison);
  return evaluateCondition(value, comparator, source.dataType, isEmpty(compared) ? undefined : compared, {
    radius: read(comparatorOptions?.radius),
    unit: read(comparatorOptions?.unit),
  });
}
