import { memo, useCallback } from 'react';
import { useAppContext } from '../context/appContext';
import type { ScreenContext } from '../context/runnerContext';
import {
  NAVIGATION_BACK,
  TARGET_FORGOT_PASSWORD,
  TARGET_RESET_PASSWORD,
  type Route,
} from '../definition/action';
import { Screen } from '../screen/Screen';
import { ErrorView } from '../views/ErrorView';
import { ForgotPassword } from '../views/passwords/ForgotPassword';
import { ResetPassword } from '../views/passwords/ResetPassword';
import { AccessGate } from './AccessGate';
import type { StackedRoute } from './routeStack';

/** What an open route can ask of the navigator. */
export interface RouteHandlers extends Pick<ScreenContext, 'getDeviceId'> {
  /** Another route comes to lie on top. */
  readonly onOpen: (route: Route) => void;
  readonly onClose: (route: StackedRoute) => void;
  /** The route on top may well lead to the other one next. */
  readonly onDrawAhead: (route: StackedRoute, next: Route) => void;
  /** The route may not be opened. */
  readonly onRefuse: (route: StackedRoute) => void;
}

interface Props extends RouteHandlers {
  readonly route: StackedRoute;
  readonly screenKey: string;
  readonly topScreen: boolean;
}

/** What a route leads to: a screen of the app, one of the runner's own, or nothing. */
export const OpenRoute = memo(function OpenRoute({
  route,
  onOpen,
  onClose,
  onDrawAhead,
  onRefuse,
  ...screenProps
}: Props) {
  const { components } = useAppContext().getApp();
  const { target, params = noParams, transition } = route;
  const close = useCallback(() => onClose(route), [onClose, route]);
  // A list of actions may end long after its screen was left: its "back" means this screen and no other.
  const navigate = useCallback(
    (next: Route) => (next.target === NAVIGATION_BACK ? close() : onOpen(next)),
    [close, onOpen],
  );
  const drawAhead = useCallback((next: Route) => onDrawAhead(route, next), [onDrawAhead, route]);

  if (target === TARGET_FORGOT_PASSWORD) return <ForgotPassword onClose={close} />;
  if (target === TARGET_RESET_PASSWORD) return <ResetPassword onClose={close} />;
  const component = Object.hasOwn(components, target) ? components[target] : undefined;
  if (!component) return <ErrorView message="Screen Missing" />;

  const screen = (
    <Screen
      {...screenProps}
      isFirst={transition === null}
      isAhead={route.isAhead === true}
      navigate={navigate}
      drawAhead={drawAhead}
      component={component}
      params={params}
    />
  );
  if (!component.access) return screen;
  return (
    <AccessGate
      component={component}
      access={component.access}
      params={params}
      onRefuse={() => onRefuse(route)}
    >
      {screen}
    </AccessGate>
  );
});

const noParams = {};
