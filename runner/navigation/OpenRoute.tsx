import { memo } from 'react';
import { useRunnerContext } from '../context/RunnerContextLayer';
import { TARGET_FORGOT_PASSWORD, TARGET_RESET_PASSWORD, type Route } from '../definition/action';
import { Screen } from '../screen/Screen';
import { ErrorView } from '../views/ErrorView';
import { ForgotPassword } from '../views/passwords/ForgotPassword';
import { ResetPassword } from '../views/passwords/ResetPassword';
import { AccessGate } from './AccessGate';

interface Props {
  readonly route: Route;
  readonly screenKey: string;
  readonly topScreen: boolean;
  readonly onRefuse: (route: Route) => void;
}

/** What a route leads to: a screen of the app, one of the runner's own, or nothing. */
export const OpenRoute = memo(function OpenRoute({ route, onRefuse, ...screenProps }: Props) {
  const { components } = useRunnerContext().getApp();
  const { target, params = noParams } = route;

  if (target === TARGET_FORGOT_PASSWORD) return <ForgotPassword />;
  if (target === TARGET_RESET_PASSWORD) return <ResetPassword />;
  const component = Object.hasOwn(components, target) ? components[target] : undefined;
  if (!component) return <ErrorView message="Screen Missing" />;

  const screen = <Screen {...screenProps} component={component} params={params} />;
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
