import { useLayoutEffect, useMemo, useState, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { RunnerContextLayer, useRunnerContext } from '../../context/RunnerContextLayer';
import { getDeviceType } from '../../data/pure/getDeviceType';
import type { ScreenComponent } from '../../definition/screen';
import { getScreenDesign } from '../../layout/screenDesign';
import { ScreenBoxes } from './ScreenBoxes';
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
  const design = getScreenDesign(component, device, getApp().components);
  const [places] = useState(() => new ScreenBoxes(getStore(), screenKey, design));
  const [, setOpened] = useState(false);

  useLayoutEffect(() => {
    places.follow(design);
    // A state set here makes React finish the objects, places included, before the first frame.
    // oxlint-disable-next-line react/set-state-in-effect
    setOpened(true);
  }, [design, places]);
  useLayoutEffect(() => () => places.forget(), [places]);

  const { setHeight, setVisible, setListItems } = places;
  const context = useMemo(
    () => ({ activeDevice: device, setHeight, setVisible, setListItems }),
    [device, setHeight, setVisible, setListItems],
  );
  const plan = useMemo(
    () => (component.layoutVersion === PUSHING ? { design, places, scrollWindow } : null),
    [component, design, places, scrollWindow],
  );
  return (
    <ScreenPlanProvider value={plan}>
      <RunnerContextLayer value={context}>{children}</RunnerContextLayer>
    </ScreenPlanProvider>
  );
}
