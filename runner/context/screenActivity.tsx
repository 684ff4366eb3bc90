import { createContext, useContext, useMemo, type ReactNode } from 'react';

interface ScreenActivity {
  /** The screen is on top and has its data. */
  readonly active: boolean;
  /** No other screen lies over it. */
  readonly topScreen: boolean;
  /** Another screen lies over it, and it had its data before: its objects keep the values that they show. */
  readonly isPaused: boolean;
}

const Activity = createContext<ScreenActivity>({ active: false, topScreen: true, isPaused: false });

interface Props {
  readonly isLoaded: boolean;
  readonly topScreen: boolean;
  readonly children: ReactNode;
}

/** The screen wraps its objects in it. */
export function ScreenActivityProvider({ isLoaded, topScreen, children }: Props) {
  const activity = useMemo(
    () => ({ active: isLoaded && topScreen, topScreen, isPaused: isLoaded && !topScreen }),
    [isLoaded, topScreen],
  );
  return <Activity.Provider value={activity}>{children}</Activity.Provider>;
}

export const useScreenActivity = (): ScreenActivity => useContext(Activity);
