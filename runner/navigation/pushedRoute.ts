import type { Route, RouteParams } from '../definition/action';

/** The route that a push asks to open. Anybody may have sent it: what isn't a route is none. */
export function getPushedRoute({ route }: Readonly<Record<string, unknown>>): Route | null {
  if (!isRecord(route) || typeof route.target !== 'string' || !route.target) return null;
  return { target: route.target, params: isRecord(route.params) ? route.params : {} };
}

const isRecord = (value: unknown): value is RouteParams =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
