import type { AppContext } from '../context/appContext';
import { getWindowSize } from '../context/windowSize';
import { getRecordNeeds } from '../data/bindings/dependencies/recordNeeds';
import { prepareDateFormats } from '../data/bindings/formats';
import { getDeviceType } from '../data/pure/getDeviceType';
import type { LayoutObject } from '../definition/object';
import type { ScreenComponent } from '../definition/screen';
import { getScreenDesign } from '../layout/screenDesign';
import { resolveObject } from '../objects/resolveObject';
import { whenIdle } from './schedule';

/** Of a page with many more ways, nobody knows which one a person takes. */
const MOST = 12;

/** Readies, while nothing else is to be done, the screens to which this one leads. */
export function prepareNextScreens(component: ScreenComponent, { getApp, host }: AppContext): void {
  const { components, branding } = getApp();
  const device = getDeviceType(getWindowSize(host).width);
  const resolve = (object: LayoutObject) => {
    resolveObject(object, device, branding);
    object.children?.forEach(resolve);
  };
  whenIdle(prepareDateFormats);
  for (const target of getTargets(component).slice(0, MOST)) {
    whenIdle(() => {
      const next = Object.hasOwn(components, target) && components[target];
      if (!next) return;
      getRecordNeeds(next);
      getScreenDesign(next, device, components);
      [...next.layout.fixed, ...next.layout.body].forEach(resolve);
    });
  }
}

function getTargets({ actions }: ScreenComponent): readonly string[] {
  const groups = Object.values(actions).flatMap(ofObject => Object.values(ofObject));
  const steps = groups.flatMap(group => group.actions);
  return [...new Set(steps.flatMap(step => (step.actionType === 'navigate' ? [step.options.target] : [])))];
}
