import { createContext, useContext, useMemo, type ReactNode } from 'react';
import type { RunnerContext } from './runnerContext';

const Context = createContext<RunnerContext | null>(null);

interface Props {
  /** Keep it the same object while nothing in it changes: everything below reads it. */
  readonly value: Partial<RunnerContext>;
  readonly children: ReactNode;
}

/** Replaces some keys of the runner context for everything below. */
export function RunnerContextLayer({ value, children }: Props) {
  const outer = useContext(Context);
  const merged = useMemo(() => ({ ...outer, ...value }) as RunnerContext, [outer, value]);
  return <Context.Provider value={merged}>{children}</Context.Provider>;
}

export function useRunnerContext(): RunnerContext {
  const context = useContext(Context);
  if (!context) throw new Error('This component must be drawn inside the runner.');
  return context;
}
