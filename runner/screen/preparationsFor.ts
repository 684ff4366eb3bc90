import type { AppContext } from '../context/appContext';
import { getWindowSize } from '../context/windowSize';
import { getRecordNeeds } from '../data/bindings/dependencies/recordNeeds';
import { prepareDateFormats } from '../data/bindings/formats';
import { getDeviceType } from '../data/pure/getDeviceType';
import type { ActionGroups, ActionItem, Route } from '../definition/action';
import type { LayoutObject } from '../definition/object';
import type { ScreenComponent } from '../definition/screen';
import { getScreenDesign } from '../layout/screenDesign';
import { resolveObject } from '../objects/resolveObject';
import { isConditional } from '../objects/visibility';

/** Of a page with many more ways, nobody knows which one a person takes. */
const MOST = 12;

/**
 * What readies the screens to which this one leads, piece by piece. Those behind its bars, which are always at hand,
 * are drawn already.
 */
export function preparationsFor(
  component: ScreenComponent,
  app: AppContext,
  drawAhead: (next: Route) => void,
): readonly (() => void)[] {
  const { components } = app.getApp();
  const find = ({ target }: Route) => (Object.hasOwn(components, target) ? components[target] : undefined);
  const draw = (route: Route) => {
    const next = find(route);
    if (next && next !== component && canBeDrawnAhead(next)) drawAhead(route);
  };
  const read = (route: Route) => {
    const next = find(route);
    if (next) readScreen(next, app);
  };
  return [
    ...routesBehindBars(component).map(route => () => draw(route)),
    prepareDateFormats,
    ...routesIn(Object.values(component.actions))
      .slice(0, MOST)
      .map(route => () => read(route)),
  ];
}

/** Works out what the drawing of a screen will ask for. */
export function readScreen(screen: ScreenComponent, { getApp, getLibraryComponent, host }: AppContext): void {
  const { components, branding } = getApp();
  const device = getDeviceType(getWindowSize(host).width);
  const read = (record: LayoutObject) => {
    const { type, attributes, children } = resolveObject(record, device, branding);
    if (type === 'libraryComponent') getLibraryComponent(attributes.libraryName, attributes.componentName);
    children?.forEach(read);
  };
  getRecordNeeds(screen);
  getScreenDesign(screen, device, components);
  [...screen.layout.fixed, ...screen.layout.body].forEach(read);
}

/** Nothing in the store decides whether these are open. */
const routesBehindBars = ({ layout }: ScreenComponent) =>
  routesIn(layout.fixed.flatMap(steadyActions), step => !step.options.conditional);

const steadyActions = (object: LayoutObject): readonly ActionGroups[] =>
  isConditional(object) ? [] : [object.actions, ...(object.children ?? []).flatMap(steadyActions)];

/** Where the actions lead, each screen once. */
function routesIn(
  actions: readonly ActionGroups[],
  counts: (step: ActionItem) => boolean = () => true,
): readonly Route[] {
  const routes = new Map<string, Route>();
  for (const { actions: steps } of actions.flatMap(groups => Object.values(groups))) {
    for (const step of steps) {
      if (step.actionType !== 'navigate' || !counts(step)) continue;
      const { target, transition = null } = step.options;
      routes.set(target, { target, transition, params: {} });
    }
  }
  return [...routes.values()];
}

/** Pages from elsewhere would be loaded, and who may enter is asked when somebody does. */
const canBeDrawnAhead = ({ access, objects }: ScreenComponent): boolean =>
  !access && !objects.some(({ type }) => type === 'web-view' || type === 'video');
