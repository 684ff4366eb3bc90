import { act, render } from '@testing-library/react-native';
import { useState, type ComponentType } from 'react';
import { Provider } from 'react-redux';
import type { BaseProps } from '../../context/baseProps';
import { RunnerContextLayer } from '../../context/RunnerContextLayer';
import type { RunnerContext } from '../../context/runnerContext';
import { ScreenActivityProvider } from '../../context/screenActivity';
import { initializeStore } from '../../data/appStore';
import { testDevice } from '../../data/testing/device';
import type { LayoutObject, ObjectType } from '../../definition/object';
import type { ScreenComponent } from '../../definition/screen';
import { drawnClasses } from '../classes';
import { ObjectRenderer } from '../ObjectRenderer';
import { ScreenLayout } from '../ScreenLayout';
import { ScrollWindow } from '../ScrollWindow';

export type Sketch = Partial<Omit<LayoutObject, 'attributes' | 'layout' | 'type'>> & {
  readonly type?: ObjectType;
  readonly attributes?: Readonly<Record<string, unknown>>;
};

/** An object 390 wide that takes the height of its content. */
export const objectOf = (id: string, top: number, height: number, sketch: Sketch = {}) =>
  ({
    id,
    type: 'label',
    actions: {},
    responsivity: { verticalScaling: 'VARIABLE_HEIGHT', verticalPositioning: 'TOP' },
    ...sketch,
    layout: { top, left: 0, width: '100%' },
    attributes: { width: 390, height, text: id, ...sketch.attributes },
  }) as unknown as LayoutObject;

/** A column of objects, each pushed by the one above. */
export function screenOf(children: readonly LayoutObject[]): ScreenComponent {
  const edges = children.slice(1).map((child, index) => {
    const above = children[index]!;
    const distance = child.layout.top! - above.layout.top! - above.attributes.height;
    return { startNodeId: above.id, endNodeId: child.id, distance };
  });
  const pushGraph = { nodeIds: children.map(({ id }) => id), edges };
  const body = objectOf('body', 0, 844, { type: 'wrapper', children, pushGraph });
  return {
    id: 'screen',
    layoutVersion: '0.3',
    layout: { body: [body], fixed: [] },
  } as unknown as ScreenComponent;
}

interface Options {
  readonly context?: Partial<RunnerContext>;
  readonly classes?: Partial<Record<ObjectType, ComponentType<BaseProps<never>>>>;
}

/** Draws a screen over a store of its own. */
export async function drawScreen(component: ScreenComponent, { context, classes }: Options = {}) {
  const store = initializeStore(testDevice());
  const runner = {
    screenKey: 'screen',
    objectClasses: { ...drawnClasses, ...classes },
    getApp: () => ({ components: {}, libraryComponentManifests: {}, datasources: {} }),
    getStore: () => store,
    getParams: () => ({}),
    getDatasources: () => ({}),
    getBinding: () => null,
    getBindings: () => ({}),
    getBindingsList: () => [],
    getLayoutGuides: () => ({ top: 24, bottom: 0 }),
    ...context,
  } as unknown as RunnerContext;

  const screen = { cover: (_isCovered: boolean) => {} };
  const scrollWindow = new ScrollWindow(844);
  function Screen() {
    const [activity, setActivity] = useState({ active: true, topScreen: true });
    screen.cover = isCovered => setActivity({ active: !isCovered, topScreen: !isCovered });
    return (
      <ScreenActivityProvider value={activity}>
        <ScreenLayout component={component} scrollWindow={scrollWindow}>
          {component.layout.body.map(object => (
            <ObjectRenderer key={object.id} object={object} component={component} />
          ))}
        </ScreenLayout>
      </ScreenActivityProvider>
    );
  }

  const drawn = render(
    <Provider store={store}>
      <RunnerContextLayer value={runner}>
        <Screen />
      </RunnerContextLayer>
    </Provider>,
  );
  /** Lets everything that follows from a change happen. */
  const settle = (change: () => unknown = () => {}) =>
    act(async () => {
      await change();
    });
  await settle();
  return {
    ...drawn,
    store,
    settle,
    scrollWindow,
    cover: (isCovered: boolean) => settle(() => screen.cover(isCovered)),
  };
}
