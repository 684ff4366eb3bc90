import type { AppDefinition } from '../../definition/app';
import { getMainDatasourceId } from '../pure/getMainDatasourceId';

/** The tokens that requests carry. The store's middleware keeps them in step with the sessions. */
export const tokenCache = new Map<string, string>();

/** The session token of a datasource, or of the app's main one. */
export function getSessionToken(of: string | Pick<AppDefinition, 'datasources'>): string | undefined {
  return tokenCache.get(typeof of === 'string' ? of : getMainDatasourceId(of));
}
