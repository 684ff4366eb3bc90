import equal from 'fast-deep-equal';
import type { LinkedScreen } from '../data/services/links';
import type { Route, RouteParams } from '../definition/action';
import { movesTopLayer } from './transitions';

/** A route that is open, or on its way out. */
export interface StackedRoute extends Route {
  /** Higher than that of any route beneath it. It stays the same when one of those closes. */
  readonly level: number;
  /** Its screen was drawn before anybody went there. */
  readonly wasForeseen?: boolean;
}

/**
 * A screen's instance lives on when other ones come and go above it or beneath. One drawn ahead is another than one
 * opened afresh.
 */
export const keyOf = ({ level, target, wasForeseen }: StackedRoute) =>
  `${level}-${target}${wasForeseen ? '-ahead' : ''}`;

/** The open routes, the top one first. */
type RouteStack = readonly [StackedRoute, ...StackedRoute[]];

export interface Navigation {
  readonly stack: RouteStack;
  /** The top route is coming into place, or one that has left the stack is still to be seen above it. */
  readonly movement: { readonly entering: true } | { readonly leaving: StackedRoute } | null;
  /** Drawn already, though nobody sees them: a step forward may lead to one of them. */
  readonly ahead: readonly StackedRoute[];
  /** The app has shown nothing yet but its first screen. */
  readonly isStart?: boolean;
}

const inPlace = (stack: RouteStack): Navigation => ({ stack, movement: null, ahead: [] });

export const start = (firstScreen: string): Navigation => ({
  ...inPlace([{ target: firstScreen, params: {}, transition: null, level: 0 }]),
  isStart: true,
});

/** A link brings its own two routes, in place at once; one without a screen changes nothing. */
export function openLink(navigation: Navigation, link: LinkedScreen, firstScreen: string): Navigation {
  if (!link.screen) return navigation;
  const beneath = start(link.prevScreen || firstScreen).stack;
  return inPlace(putOn(beneath, getRoute(link.screen, link.params)));
}

/** A push brings its own parameters and is in place at once, unless its screen is on top already. */
export function openPush(navigation: Navigation, route: Route): Navigation {
  if (route.target === navigation.stack[0].target) return navigation;
  return inPlace(putOn(navigation.stack, getRoute(route.target, route.params)));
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
export function goForward({ stack, ahead }: Navigation, route: Route): Navigation {
  const next = follow(stack, route);
  const drawn = ahead.find(other => equal(other, { ...next, wasForeseen: true }));
  return {
    stack: [drawn ?? next, ...stack],
    movement: { entering: true },
    ahead: ahead.filter(other => other !== drawn),
  };
}

/** Has a screen drawn to which the one on top leads, unless it is still there. */
export function drawAhead(navigation: Navigation, from: StackedRoute, route: Route): Navigation {
  const { stack, movement, ahead } = navigation;
  const next: StackedRoute = { ...follow(stack, route), wasForeseen: true };
  const leaving = movement && 'leaving' in movement ? [movement.leaving] : [];
  const isThere = [...leaving, ...ahead].some(other => keyOf(other) === keyOf(next));
  return stack[0] === from && !isThere ? { ...navigation, ahead: [...ahead, next] } : navigation;
}

const follow = ([top]: RouteStack, route: Route): StackedRoute => ({
  ...route,
  params: { ...top.params, ...route.params },
  level: top.level + 1,
});

/** Takes the top route away, but never the last one. */
export function goBack(navigation: Navigation): Navigation {
  const [top, next, ...rest] = navigation.stack;
  if (!next) return navigation;
  return {
    ...inPlace([next, ...rest]),
    movement: movesTopLayer(top.transition) ? { leaving: top } : null,
  };
}

/** Nothing changes but the stack's identity: the browser, which has stepped back already, is brought in line. */
export const stay = (navigation: Navigation): Navigation => ({ ...navigation, stack: [...navigation.stack] });

/** Takes one route away, wherever it lies by now. One that has gone already takes no other with it. */
export function close(navigation: Navigation, route: StackedRoute): Navigation {
  const [top, ...beneath] = navigation.stack;
  if (route === top) return goBack(navigation);
  // The first one stays.
  if (!beneath.slice(0, -1).includes(route)) return navigation;
  return { ...navigation, stack: [top, ...beneath.filter(other => other !== route)] };
}

/** The movement is over. Of what was drawn ahead, only that stays to which the top route leads. */
export function arrive(navigation: Navigation): Navigation {
  const { stack, movement, ahead } = navigation;
  if (!movement) return navigation;
  return { ...inPlace(stack), ahead: ahead.filter(({ level }) => level > stack[0].level) };
}

/** The first screen shows in place of a route that may not be opened. */
export function refuse(navigation: Navigation, refused: StackedRoute, firstScreen: string): Navigation {
  const { stack } = navigation;
  const depth = stack.indexOf(refused);
  if (depth < 0 || refused.target === firstScreen) return navigation;
  const first = { ...start(firstScreen).stack[0], level: refused.level };
  const beneath = stack.slice(depth + 1);
  const instead = beneath[0]?.target === firstScreen ? [] : [first];
  const [top = first, ...rest] = [...stack.slice(0, depth), ...instead, ...beneath];
  return inPlace([top, ...rest]);
}
