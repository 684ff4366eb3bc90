import { useCallback, useEffect, useRef, useState } from 'react';
import { useAppContext } from '../context/appContext';
import { resetRandomNumbers } from '../data/store/random';
import { isResting } from '../data/store/resting';
import type { Route } from '../definition/action';
import { backButton } from '../device/backButton';
import { goBack, goForward, keyOf, stay, type Navigation } from './routeStack';

/** The open routes and everything that moves between them. The functions stay the same for good. */
export function useNavigation(begin: () => Navigation) {
  const { getStore, host } = useAppContext();
  const { dispatch } = getStore();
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
      host.onRoute?.({ componentId: route.target });
    },
    [change, dispatch, host],
  );

  useEffect(() => {
    // The device has kept those of the last time.
    const { target } = latest.current.stack[0];
    dispatch(resetRandomNumbers(target));
    host.onRoute?.({ componentId: target });
  }, [dispatch, host]);

  useEffect(
    () =>
      backButton.onPress(() => {
        const { stack } = latest.current;
        const rests = isResting(getStore().getState(), keyOf(stack[0]));
        change(rests ? stay : goBack);
        return rests || stack.length > 1;
      }),
    [change, getStore],
  );

  const { stack } = navigation;
  const before = useRef(stack);
  useEffect(() => {
    backButton.follow(stack.length - 1);
    const isBack = stack.length < before.current.length && stack[0] !== before.current[0];
    // Only now does the screen that leaves keep the numbers that it showed.
    if (isBack) dispatch(resetRandomNumbers());
    // A link can leave fewer routes as well, but brings its own.
    if (isBack && before.current.includes(stack[0])) host.onRoute?.({ componentId: stack[0].target });
    before.current = stack;
  }, [dispatch, host, stack]);

  return { navigation, open, change };
}
