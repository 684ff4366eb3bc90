import equal from 'fast-deep-equal';
import { useMemo, useRef } from 'react';
import { useSelector } from 'react-redux';
import type { BindingEvalContext } from '../data/bindings/context';
import type { StoreState } from '../data/store/state';
import { useRunnerContext } from './RunnerContextLayer';
import { useScreenActivity } from './screenActivity';

export type Evaluate<Subject, Value> = (
  state: StoreState,
  subject: Subject,
  context: BindingEvalContext,
) => Value;

interface Memory<Subject, Value> {
  readonly state: StoreState;
  readonly subject: Subject;
  readonly context: BindingEvalContext;
  readonly value: Value;
}

/**
 * A value that a binding function of the data layer works out of the store. The component is drawn again
 * only when the value differs, and not at all while its screen is covered. Pass a function of a module.
 */
export function useBoundValue<Subject, Value>(
  evaluate: Evaluate<Subject, Value>,
  subject: Subject,
  objectId?: string,
): Value {
  const { topScreen } = useScreenActivity();
  const context = useEvalContext(objectId);
  const memory = useRef<Memory<Subject, Value> | null>(null);

  return useSelector((state: StoreState) => {
    const last = memory.current;
    if (last && (!topScreen || isCurrent(last, state, subject, context))) return last.value;
    const found = evaluate(state, subject, context);
    const value = last && equal(last.value, found) ? last.value : found;
    memory.current = { state, subject, context, value };
    return value;
  });
}

function useEvalContext(objectId: string | undefined): BindingEvalContext {
  const runner = useRunnerContext();
  return useMemo(() => (objectId === undefined ? runner : { ...runner, objectId }), [runner, objectId]);
}

/** The slices that bindings read. */
const read = ['data', 'auth', 'formInputs', 'location', 'random'] as const;

function isCurrent<S, V>(last: Memory<S, V>, state: StoreState, subject: S, context: BindingEvalContext) {
  if (last.state === state) return last.subject === subject && last.context === context;
  return (
    last.subject === subject &&
    last.context === context &&
    read.every(slice => last.state[slice] === state[slice])
  );
}
