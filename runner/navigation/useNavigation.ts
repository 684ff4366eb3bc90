import { useCallback, useEffect, useRef, useState } from 'react';
import { useAppContext } from '../context/appContext';
import { resetRandomNumbers } from '../data/store/random';
import { NAVIGATION_BACK, type Route } from '../definition/action';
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

  const navigate = useCallback(
    (route: Route) => {
      if (route.target === NAVIGATION_BACK) return change(goBack);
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
        if (canGoBack) navigate({ target: NAVIGATION_BACK });
        return canGoBack;
      }),
    [navigate],
  );

  const depth = navigation.stack.length - 1;
  const depthBefore = useRef(depth);
  useEffect(() => {
    backButton.follow(depth);
    // Only now does the screen that leaves keep the numbers that it showed.
    if (depth < depthBefore.current) dispatch(resetRandomNumbers());
    depthBefore.current = depth;
  }, [depth, dispatch]);

  return { navigation, navigate, change };
}
