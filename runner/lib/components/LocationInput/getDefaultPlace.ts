/*
 * Works out a field's preset: a custom one is returned as it is, and any other is evaluated as a
 * binding, whose fallback steps in only when the result is empty. Without a definition the result
 * is undefined.
 */
import { isEmpty } from '../../../data/bindings/conditions';
import type { BindingEvalContext } from '../../../data/bindings/context';
import { evaluateBinding } from '../../../data/bindings/evaluate';
import type { StoreState } from '../../../data/store/state';
import type { LocationInputAttributes } from '../../../definition/object';

/** The place that a field shows until a person gives another. */
export function getDefaultPlace(
  state: StoreState,
  given: LocationInputAttributes['defaultValue'],
  context: BindingEvalContext,
): unknown {
  if (!given || given.defaultType === 'custom') return given?.value;
  const value = evaluateBinding(state, given.value, context);
  return isEmpty(value) && given.hasFallback ? given.fallbackValue : value;
}
