import { useLayoutEffect, useMemo, useState, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { RunnerContextLayer, useRunnerContext } from '../context/RunnerContextLayer';
import type { ScreenComponent } from '../definition/screen';
import { getScreenDesign } from '../layout/screenDesign';
import { getDeviceType } from '../layout/screenSize';
import { ScreenPlaces } from './ScreenPlaces';
import { ScreenPlanProvider } from './screenPlan';
import type { ScrollWindow } from './ScrollWindow';

interface Props {
  readonly component: ScreenComponent;
  readonly scrollWindow: ScrollWindow;
  readonly children: ReactNode;
}

/** The version whose objects push one another down. */
const PUSHING = '0.3';

/** Lays out the objects inside it, from the first frame on and whenever one of them changes its size. */
export function ScreenLayout({ component, scrollWindow, children }: Props) {
  const { getStore, getApp, screenKey } = useRunnerContext();
  const device = getDeviceType(useWindowDimensions().width);
  const [places] = useState(() => new ScreenPlaces(getStore(), screenKey));
  const [, setOpened] = useState(false);

  const plan = useMemo(() => {
    if (component.layoutVersion !== PUSHING) return null;
    return { design: getScreenDesign(component, device, getApp().components), places, scrollWindow };
  }, [component, device, getApp, places, scrollWindow]);

  useLayoutEffect(() => {
    if (plan) places.follow(plan.design);
    // A state set here makes React finish the objects, places included, before the first frame.
    // oxlint-disable-next-line react/set-state-in-effect
    setOpened(true);
  }, [plan, places]);
  useLayoutEffect(() => () => places.forget(), [places]);

  const { setHeight, setVisible, setListItems } = places;
  const functions = useMemo(
    () => ({ setHeight, setVisible, setListItems }),
    [setHeight, setVisible, setListItems],
  );
  return (
    <ScreenPlanProvider value={plan}>
      <RunnerContextLayer value={functions}>{children}</RunnerContextLayer>
    </ScreenPlanProvider>
  );
}
