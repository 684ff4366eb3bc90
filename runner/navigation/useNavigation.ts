import { useCallback, useEffect, useRef, useState } from 'react';
import { useAppContext } from '../context/appContext';
import { resetRandomNumbers } from '../data/store/random';
import type { Route } from '../definition/action';
import { backButton } from '../device/backButton';
import { goBack, goForward, type Navigation } from './routeStack';

/** The open routes and everything that moves between them. The functions stay the same for good. */
export function useNavigation(begin: () => Navigation) {
  const { dispatch } = useAppContext().getStore();
  const [navigation, setNavigation] = useState(begin);
  // Two steps can follow each other before anything is drawn.
  const latest = useRef(navigation);

  const change = useCallback((step: (navigation: Navigation) => Navigation) => {
    latest.current = step(latest.current);
    setNavigation(latest.current);
  }, []);

  const open = useCallback(
    (route: Route) => {
      dispatch(resetRandomNumbers(route.target));
      change(now => goForward(now, route));
    },
    [change, dispatch],
  );

  useEffect(() => {
    // The device has kept those of the last time.
    dispatch(resetRandomNumbers(latest.current.stack[0].target));
  }, [dispatch]);

  useEffect(
    () =>
      backButton.onPress(() => {
        const canGoBack = latest.current.stack.length > 1;
        change(goBack);
        return canGoBack;
      }),
    [change],
  );

  const { stack } = navigation;
  const before = useRef(stack);
  useEffect(() => {
    backButton.follow(stack.length - 1);
    const isBack = stack.length < before.current.length && stack[0] !== before.current[0];
    // Only now does the screen that leaves keep the numbers that it showed.
    if (isBack) dispatch(resetRandomNumbers());
    before.current = stack;
  }, [dispatch, stack]);

  return { navigation, open, change };
}
