import { useState, type ComponentType } from 'react';
import type { BaseProps } from '../../context/baseProps';
import { LayoutGuidesProvider } from '../../context/layoutGuides';
import type { RunnerContext } from '../../context/runnerContext';
import { ScreenActivityProvider } from '../../context/screenActivity';
import { initializeStore } from '../../data/appStore';
import { outsideRows } from '../../data/bindings/context';
import { testDevice } from '../../data/testing/device';
import type { ObjectType } from '../../definition/object';
import type { ScreenComponent } from '../../definition/screen';
import { ObjectRenderer } from '../../objects/ObjectRenderer';
import { ScreenLayout } from '../../objects/placing/ScreenLayout';
import { ScrollWindow } from '../../objects/placing/ScrollWindow';
import { plainClasses } from '../plainClasses';
import { AppContextProvider } from '../../context/appContext';

export interface Options {
  readonly context?: Partial<RunnerContext>;
  readonly classes?: Partial<Record<ObjectType, ComponentType<BaseProps<never>>>>;
}

const statusBar = { top: 24, bottom: 0 };

/** A screen over a store of its own, ready to be drawn. */
export function prepareScreen(component: ScreenComponent, { context, classes }: Options = {}) {
  const store = initializeStore(testDevice());
  const runner = {
    screenKey: 'screen',
    objectClasses: { ...plainClasses, ...classes },
    getApp: () => ({ components: {}, libraryComponentManifests: {}, datasources: {} }),
    getStore: () => store,
    getParams: () => ({}),
    getVisit: () => new AbortController().signal,
    attend: () => {},
    getComponent: () => component,
    getDatasources: () => ({}),
    host: {},
    ...outsideRows,
    ...context,
  } as unknown as RunnerContext;

  const screen = { cover: (_isCovered: boolean) => {} };
  const scrollWindow = new ScrollWindow(844);
  function Screen() {
    const [isCovered, cover] = useState(false);
    screen.cover = cover;
    return (
      <ScreenActivityProvider screenId={component.id} isLoaded topScreen={!isCovered}>
        <ScreenLayout component={component} context={runner} scrollWindow={scrollWindow}>
          {[...component.layout.fixed, ...component.layout.body].map(object => (
            <ObjectRenderer key={object.id} object={object} component={component} />
          ))}
        </ScreenLayout>
      </ScreenActivityProvider>
    );
  }

  const element = (
    <AppContextProvider value={runner}>
      <LayoutGuidesProvider value={statusBar}>
        <Screen />
      </LayoutGuidesProvider>
    </AppContextProvider>
  );
  return { element, store, scrollWindow, screen };
}
