import type { LinkedScreen } from '../data/services/links';
import type { Route, RouteParams } from '../definition/action';
import { movesTopLayer } from './transitions';

/** A route that is open, or on its way out. */
export interface StackedRoute extends Route {
  /** Higher than that of any route beneath it. It stays the same when one of those closes. */
  readonly level: number;
}

/** A screen's instance lives on when other ones come and go above it or beneath. */
export const keyOf = ({ level, target }: StackedRoute) => `${level}-${target}`;

/** The open routes, the top one first. */
type RouteStack = readonly [StackedRoute, ...StackedRoute[]];

export interface Navigation {
  readonly stack: RouteStack;
  /** The top route is coming into place, or one that has left the stack is still to be seen above it. */
  readonly movement: { readonly entering: true } | { readonly leaving: StackedRoute } | null;
}

export const start = (firstScreen: string): Navigation => ({
  stack: [{ target: firstScreen, params: {}, transition: null, level: 0 }],
  movement: null,
});

/** A link brings its own two routes, in place at once; one without a screen changes nothing. */
export function openLink(navigation: Navigation, link: LinkedScreen, firstScreen: string): Navigation {
  if (!link.screen) return navigation;
  const beneath = start(link.prevScreen || firstScreen).stack;
  return { stack: putOn(beneath, getRoute(link.screen, link.params)), movement: null };
}

/** A push brings its own parameters and is in place at once, unless its screen is on top already. */
export function openPush(navigation: Navigation, route: Route): Navigation {
  if (route.target === navigation.stack[0].target) return navigation;
  return { stack: putOn(navigation.stack, getRoute(route.target, route.params)), movement: null };
}

const getRoute = (target: string, params: RouteParams = {}): Route => ({
  target,
  params,
  transition: 'TRANSITION_PUSH',
});

const putOn = (stack: RouteStack, route: Route): RouteStack => [
  { ...route, level: stack[0].level + 1 },
  ...stack,
];

/** The new route knows what the one beneath it knew; its own parameters win. */
export function goForward({ stack }: Navigation, route: Route): Navigation {
  const params = { ...stack[0].params, ...route.params };
  return { stack: putOn(stack, { ...route, params }), movement: { entering: true } };
}

/** Takes the top route away, but never the last one. */
export function goBack(navigation: Navigation): Navigation {
  const [top, next, ...rest] = navigation.stack;
  if (!next) return navigation;
  return { stack: [next, ...rest], movement: movesTopLayer(top.transition) ? { leaving: top } : null };
}

/** Takes one route away, wherever it lies by now. One that has gone already takes no other with it. */
export function close(navigation: Navigation, route: StackedRoute): Navigation {
  const [top, ...beneath] = navigation.stack;
  if (route === top) return goBack(navigation);
  // The first one stays.
  if (!beneath.slice(0, -1).includes(route)) return navigation;
  return { ...navigation, stack: [top, ...beneath.filter(other => other !== route)] };
}

export const settle = (navigation: Navigation): Navigation =>
  navigation.movement ? { ...navigation, movement: null } : navigation;

/** The first screen shows in place of a route that may not be opened. */
export function refuse(navigation: Navigation, refused: StackedRoute, firstScreen: string): Navigation {
  const { stack } = navigation;
  const depth = stack.indexOf(refused);
  if (depth < 0 || refused.target === firstScreen) return navigation;
  const first = { ...start(firstScreen).stack[0], level: refused.level };
  const beneath = stack.slice(depth + 1);
  const instead = beneath[0]?.target === firstScreen ? [] : [first];
  const [top = first, ...rest] = [...stack.slice(0, depth), ...instead, ...beneath];
  return { stack: [top, ...rest], movement: null };
}
