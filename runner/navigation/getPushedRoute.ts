import { isRecord, type PlainRecord } from '../data/pure/recordPaths';
import type { Route } from '../definition/action';

/** The route that a push asks to open. Anybody may have sent it: what isn't a route is none. */
export function getPushedRoute({ route }: PlainRecord): Route | null {
  if (!isRecord(route) || typeof route.target !== 'string' || !route.target) return null;
  return { target: route.target, params: isRecord(route.params) ? route.params : {} };
}
