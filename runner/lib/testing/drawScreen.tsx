import { act, renderAsync } from '@testing-library/react-native';
import type { ScreenComponent } from '../../definition/screen';
import { prepareScreen, type Options } from './prepareScreen';

/** Draws a screen over a store of its own. */
export async function drawScreen(component: ScreenComponent, options?: Options) {
  const { element, store, scrollWindow, screen } = prepareScreen(component, options);
  const drawn = await renderAsync(element);
  /** Lets everything that follows from a change happen. */
  const settle = (change: () => unknown = () => {}) =>
    act(async () => {
      await change();
      // Records are told with the next frame.
      await new Promise(requestAnimationFrame);
    });
  await settle();
  return {
    ...drawn,
    unmount: drawn.unmountAsync,
    store,
    settle,
    scrollWindow,
    cover: (isCovered: boolean) => settle(() => screen.cover(isCovered)),
  };
}
