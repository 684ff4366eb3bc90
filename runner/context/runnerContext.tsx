import { createContext, useContext, useMemo, type ReactNode } from 'react';
import type { ActionContext } from '../data/actions/context';
import type { BindingScope } from '../data/bindings/context';
import type { DeviceClass } from '../definition/deviceClass';
import type { RecordId } from '../definition/record';
import type { AppContext } from './appContext';

/** What a screen adds for the objects on it. */
export interface ScreenContext extends Omit<ActionContext, keyof AppContext> {
  /** Names the open screen in the push tree slice: one that is open twice has two. */
  readonly screenKey: string;
  /** The screen fetches all its data again. */
  readonly setDirty: () => void;
  /** Calls as soon as the screen has its data, and each time it has fetched it again. Returns how to stop. */
  readonly whenLoaded: (listener: () => void) => () => void;
  readonly setScrollEnabled: (enabled: boolean) => void;
  readonly scrollTo: (y?: number) => void;
  /** Whose form of the objects is drawn. */
  readonly activeDevice: DeviceClass;
  /** What a drawn instance reports of itself; the screen lays out anew when something changed. */
  readonly setHeight: (pushId: string, height: number) => void;
  readonly setVisible: (pushId: string, visible: boolean) => void;
  readonly setListItems: (pushId: string, listItems: readonly RecordId[] | undefined) => void;
}

/** What every object's component may ask. */
export interface RunnerContext extends AppContext, ScreenContext {}

const Context = createContext<RunnerContext | null>(null);

/** Keep the value the same object while nothing in it changes: every object reads it. */
export const RunnerContextProvider = Context.Provider;

export function useRunnerContext(): RunnerContext {
  const context = useContext(Context);
  if (!context) throw new Error('This component must be drawn on a screen.');
  return context;
}

interface RowProps {
  /** Absent: the objects inside see the rows around this one alone. */
  readonly scope: BindingScope | undefined;
  readonly children: ReactNode;
}

/** Lets the objects of a list row find the row's record. */
export function RowContext({ scope, children }: RowProps) {
  const outer = useRunnerContext();
  const inner = useMemo(() => ({ ...outer, ...scope }), [outer, scope]);
  return <RunnerContextProvider value={inner}>{children}</RunnerContextProvider>;
}
