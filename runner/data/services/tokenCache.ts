import type { AppDefinition } from '../../definition/app';

/** The tokens that requests carry. The store's middleware keeps them in step with the sessions. */
export const tokenCache = new Map<string, string>();

/** The session token of a datasource, or of the app's first one. */
export function getSessionToken(of: string | Pick<AppDefinition, 'datasources'>): string | undefined {
  const datasourceId = typeof of === 'string' ? of : Object.keys(of.datasources)[0];
  return datasourceId === undefined ? undefined : tokenCache.get(datasourceId);
}
