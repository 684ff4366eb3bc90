import equal from 'fast-deep-equal';
import { useContext, useRef, useSyncExternalStore } from 'react';
import type { BindingEvalContext } from '../data/bindings/context';
import type { StoreState } from '../data/store/state';
import { useRunnerContext } from './runnerContext';
import { Feed } from './screenActivity';

type Evaluate<Subject, Value> = (state: StoreState, subject: Subject, context: BindingEvalContext) => Value;

interface Memory<Subject, Value> {
  readonly state: StoreState;
  readonly subject: Subject;
  readonly context: BindingEvalContext;
  readonly minute: number;
  readonly value: Value;
}

/**
 * A value that a binding function of the data layer works out of the store. The component is drawn again
 * only when the value differs, and not at all while its screen is covered. Pass a function of a module.
 */
export const useBoundValue = <Subject, Value>(evaluate: Evaluate<Subject, Value>, subject: Subject): Value =>
  useStoreValue(evaluate, subject, false);

/** The same, but it follows the store on a covered screen as well. */
export const useLiveValue = <Subject, Value>(evaluate: Evaluate<Subject, Value>, subject: Subject): Value =>
  useStoreValue(evaluate, subject, true);

function useStoreValue<Subject, Value>(
  evaluate: Evaluate<Subject, Value>,
  subject: Subject,
  always: boolean,
): Value {
  const context = useRunnerContext();
  const feed = useContext(Feed);
  if (!feed) throw new Error('This component must be drawn on a screen.');
  const memory = useRef<Memory<Subject, Value> | null>(null);
  const store = context.getStore();

  const read = () => {
    const state = store.getState();
    const last = memory.current;
    const isSame =
      last &&
      last.subject === subject &&
      last.context === context &&
      last.minute === feed.minute &&
      feed.readsSame(last.state, state);
    if (last && (isSame || (feed.isPaused && !always))) return last.value;
    const found = evaluate(state, subject, context);
    const value = last && equal(last.value, found) ? last.value : found;
    memory.current = { state, subject, context, minute: feed.minute, value };
    return value;
  };
  return useSyncExternalStore(always ? feed.subscribeLive : feed.subscribe, read, read);
}
