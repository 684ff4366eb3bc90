import type { DataSource } from '../../definition/binding';
import type { RecordId } from '../../definition/record';
import { startEvaluation } from '../bindings/evaluate';
import { getSelectedId } from '../bindings/selectors';
import type { EffectCall } from './effect';

/** The record that an action is about. A record that hasn't arrived yet is still known by its id. */
export function getTargetId(
  value: unknown,
  source: DataSource,
  { state, context }: Pick<EffectCall, 'state' | 'context'>,
): RecordId | undefined {
  if (typeof value === 'number' || (typeof value === 'string' && value !== '')) return value;
  return source.selector && getSelectedId(source, source.selector, startEvaluation(state, context, true));
}
