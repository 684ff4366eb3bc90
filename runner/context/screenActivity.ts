import { createContext, useContext } from 'react';

export interface ScreenActivity {
  /** The screen is on top and has its data. */
  readonly active: boolean;
  /** No other screen lies over it. */
  readonly topScreen: boolean;
}

const Activity = createContext<ScreenActivity>({ active: false, topScreen: true });

/** The screen wraps its objects in it. Keep the value the same object while nothing in it changes. */
export const ScreenActivityProvider = Activity.Provider;

export const useScreenActivity = (): ScreenActivity => useContext(Activity);
