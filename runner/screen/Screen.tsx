import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { normalizeColor } from '../branding/colors';
import { useLayoutGuides } from '../context/layoutGuides';
import { useAppContext } from '../context/appContext';
import { ScreenActivityProvider } from '../context/screenActivity';
import { outsideRows } from '../data/bindings/context';
import { getInputsDifferent } from '../data/bindings/dependencies/inputDependencies';
import { getFormInputs } from '../data/store/formInputs';
import type { Route, RouteParams } from '../definition/action';
import { STATUS_BAR, type ScreenComponent } from '../definition/screen';
import { ScreenLayout } from '../objects/placing/ScreenLayout';
import { FixedLayer } from './FixedLayer';
import { openScreen } from './openScreen';
import { ScreenBackground } from './ScreenBackground';
import { ScreenBody } from './ScreenBody';
import type { ScreenLoader } from './ScreenLoader';
import { preparationsFor, readScreen } from './preparationsFor';
import { scheduleInIdleTime, scheduleTask } from '../data/pure/schedule';
import { ScrollPosition } from './ScrollPosition';
import type { ScreenContext } from '../context/runnerContext';

interface Props extends Pick<ScreenContext, 'navigate' | 'getDeviceId'> {
  readonly component: ScreenComponent;
  readonly params: RouteParams;
  /** Names this open screen among all that are open. */
  readonly screenKey: string;
  /** No other screen lies over it. */
  readonly topScreen: boolean;
  /** Nothing else is on show yet: the screen waits a moment for its data, and is drawn with it. */
  readonly isFirst: boolean;
  /** The screen is drawn before anybody goes there. */
  readonly isAhead: boolean;
  /** Has the screen of another route drawn, to which this one may well lead. */
  readonly drawAhead: (next: Route) => void;
}

/** In milliseconds; after that the screen shows what it has. */
const PATIENCE = 600;
/** In milliseconds; then a person has looked, the pictures are there, and what may come next can be readied. */
const REST = 250;

/** One open screen of the app: its data and its objects. */
export function Screen({
  component,
  params,
  screenKey,
  topScreen,
  isFirst,
  isAhead,
  navigate,
  drawAhead,
  getDeviceId,
}: Props) {
  const app = useAppContext();
  const [isOpen, setOpen] = useState(isAhead);
  const [isLoaded, setLoaded] = useState(false);
  const [scrollEnabled, setScrollEnabled] = useState(true);
  const [position] = useState(() => new ScrollPosition());

  const { context, loader } = useMemo(() => {
    const outer = {
      ...app,
      ...outsideRows,
      navigate,
      getDeviceId,
      screenKey,
      getComponent: () => component,
      getParams: () => params,
      scrollTo: position.scrollTo,
      setScrollEnabled,
    };
    return openScreen(component, outer, {
      onLoaded() {
        setOpen(true);
        setLoaded(true);
      },
      isNearEnd: position.isNearEnd,
    });
  }, [app, component, getDeviceId, navigate, params, position, screenKey]);

  // The objects are drawn after the first requests have left, but still before the first frame.
  useLayoutEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect
    if (!isFirst) setOpen(true);
  }, [isFirst]);
  useEffect(() => scheduleTask(() => setOpen(true), PATIENCE), []);
  // Until the first answer comes there is time.
  useEffect(
    () => (isFirst ? scheduleInIdleTime([() => readScreen(component, app)], 0) : undefined),
    [app, component, isFirst],
  );
  useEffect(() => () => loader.close(), [loader]);
  useEffect(() => {
    if (!isLoaded || !topScreen) return undefined;
    const tasks = [position.window.lookAhead, ...preparationsFor(component, app, drawAhead)];
    return scheduleInIdleTime(tasks, REST);
  }, [app, component, drawAhead, isLoaded, position, topScreen]);
  useFreshQueries(component, loader);

  const backgroundColor = normalizeColor(component.backgroundColor ?? '@background', app.getApp().branding);
  const shift = useLayoutGuides().top - STATUS_BAR;

  return (
    <View style={[styles.screen, isOpen && { backgroundColor }]}>
      <ShownData loader={loader} topScreen={topScreen} />
      <ScreenBackground component={component} />
      {topScreen && <ScreenStatusBar look={component.statusBarStyle} />}
      {isOpen && (
        <ScreenActivityProvider isLoaded={isLoaded} topScreen={topScreen}>
          <ScreenLayout component={component} context={context} scrollWindow={position.window}>
            <FixedLayer component={component} shift={shift} />
            <ScreenBody
              component={component}
              shift={shift}
              position={position}
              scrollEnabled={scrollEnabled}
              onNearEnd={() => void loader.loadMore()}
            />
          </ScreenLayout>
        </ScreenActivityProvider>
      )}
    </View>
  );
}

/** Stands before all objects: the first requests leave before any of those is measured. */
function ShownData({ loader, topScreen }: { readonly loader: ScreenLoader; readonly topScreen: boolean }) {
  useLayoutEffect(() => loader.show(topScreen), [loader, topScreen]);
  return null;
}

const ScreenStatusBar = ({ look }: { readonly look: ScreenComponent['statusBarStyle'] }) => (
  <StatusBar
    translucent
    backgroundColor="rgba(0, 0, 0, 0)"
    hidden={look === 'hidden'}
    barStyle={look === 'hidden' ? 'default' : `${look}-content`}
  />
);

/** Other values in the inputs that the screen's queries read bring other records. */
function useFreshQueries(component: ScreenComponent, loader: ScreenLoader) {
  const store = useAppContext().getStore();
  useEffect(() => {
    let inputs = getFormInputs(store.getState());
    return store.subscribe(() => {
      const before = inputs;
      inputs = getFormInputs(store.getState());
      if (inputs !== before && getInputsDifferent(component, before, inputs)) loader.reloadFromStart();
    });
  }, [component, loader, store]);
}

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden' } });
