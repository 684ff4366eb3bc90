import {
  createContext,
  useContext,
  useDeferredValue,
  useLayoutEffect,
  useMemo,
  useState,
  type ReactNode,
} from 'react';
import { useAppContext } from './appContext';
import { StoreFeed } from './StoreFeed';
import { useReturn } from './useReturn';

interface ScreenActivity {
  /** The screen is on top and has its data. */
  readonly active: boolean;
  /** No other screen lies over it. */
  readonly topScreen: boolean;
  /** The page itself shows that it waits for its data: nothing on it needs to. */
  readonly pageWaits: boolean;
}

const Activity = createContext<ScreenActivity>({ active: false, topScreen: true, pageWaits: false });
/** What tells a screen's objects of changes in the store. Null outside screens. */
export const Feed = createContext<StoreFeed | null>(null);

interface Props {
  readonly screenId: string;
  readonly isLoaded: boolean;
  readonly topScreen: boolean;
  readonly pageWaits?: boolean;
  readonly children: ReactNode;
}

/** The screen wraps its objects in it. */
export function ScreenActivityProvider({
  screenId,
  isLoaded,
  topScreen,
  pageWaits = false,
  children,
}: Props) {
  const store = useAppContext().getStore();
  // A covered screen is drawn again once the one above it is there, and a new one once its data is on show.
  const active = useDeferredValue(isLoaded && topScreen);
  const isOnTop = useDeferredValue(topScreen) || topScreen;
  // Told together with the data: each object is drawn once for both.
  const waits = useDeferredValue(pageWaits);
  const activity = useMemo(
    () => ({ active, topScreen: isOnTop, pageWaits: waits }),
    [active, isOnTop, waits],
  );
  const [feed] = useState(() => new StoreFeed(store, screenId));
  // Another screen lies over it, and it had its data before: its objects keep the values that they show.
  const isPaused = isLoaded && !topScreen;
  useLayoutEffect(() => feed.pause(isPaused), [feed, isPaused]);
  useReturn(() => feed.renew());
  return (
    <Feed.Provider value={feed}>
      <Activity.Provider value={activity}>{children}</Activity.Provider>
    </Feed.Provider>
  );
}

export const useScreenActivity = (): ScreenActivity => useContext(Activity);
