import type { LinkedScreen } from '../data/services/links';
import type { Route, RouteParams } from '../definition/action';
import { movesTopLayer } from './transitions';

/** The open routes, the top one first. */
type RouteStack = readonly [Route, ...Route[]];

export interface Navigation {
  readonly stack: RouteStack;
  /** The top route is coming into place, or one that has left the stack is still to be seen above it. */
  readonly movement: { readonly entering: true } | { readonly leaving: Route } | null;
}

export const start = (firstScreen: string): Navigation => ({
  stack: [{ target: firstScreen, params: {}, transition: null }],
  movement: null,
});

/** A link brings its own two routes, in place at once; one without a screen changes nothing. */
export function openLink(navigation: Navigation, link: LinkedScreen, firstScreen: string): Navigation {
  if (!link.screen) return navigation;
  const beneath = { target: link.prevScreen || firstScreen, params: {}, transition: null };
  return { stack: [getRoute(link.screen, link.params), beneath], movement: null };
}

/** A push brings its own parameters and is in place at once, unless its screen is on top already. */
export function openPush(navigation: Navigation, route: Route): Navigation {
  if (route.target === navigation.stack[0].target) return navigation;
  return { stack: [getRoute(route.target, route.params), ...navigation.stack], movement: null };
}

const getRoute = (target: string, params: RouteParams = {}): Route => ({
  target,
  params,
  transition: 'TRANSITION_PUSH',
});

/** The new route knows what the one beneath it knew; its own parameters win. */
export function goForward({ stack }: Navigation, route: Route): Navigation {
  const params = { ...stack[0].params, ...route.params };
  return { stack: [{ ...route, params }, ...stack], movement: { entering: true } };
}

/** Takes the top route away, but never the last one. */
export function goBack(navigation: Navigation): Navigation {
  const [top, next, ...rest] = navigation.stack;
  if (!next) return navigation;
  return { stack: [next, ...rest], movement: movesTopLayer(top.transition) ? { leaving: top } : null };
}

export const settle = (navigation: Navigation): Navigation =>
  navigation.movement ? { ...navigation, movement: null } : navigation;

/** The first screen shows in place of a route that may not be opened. */
export function refuse(navigation: Navigation, refused: Route, firstScreen: string): Navigation {
  const { stack } = navigation;
  const depth = stack.indexOf(refused);
  if (depth < 0 || refused.target === firstScreen) return navigation;
  const first = start(firstScreen).stack[0];
  const beneath = stack.slice(depth + 1);
  const instead = beneath[0]?.target === firstScreen ? [] : [first];
  const [top = first, ...rest] = [...stack.slice(0, depth), ...instead, ...beneath];
  return { stack: [top, ...rest], movement: null };
}
