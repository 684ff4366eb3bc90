import type { AppDefinition } from '../../definition/app';
import type { ApiEndpointRef } from '../../definition/schema';
import { getEndpoint, getEndpointMethod } from '../pure/apiCollections';
import type { PlainRecord } from '../pure/recordPaths';
import type { Reply } from '../pure/reply';
import { apiURL } from './databaseAddresses';
import { request } from './request';

/** Calls an endpoint of a datasource that the app reads itself, without the database service. */
export async function callEndpoint(
  { datasources }: AppDefinition,
  datasourceId: string,
  named: ApiEndpointRef | undefined,
  params: PlainRecord = {},
): Promise<Reply> {
  const datasource = datasources[datasourceId];
  if (datasource?.type !== 'api') return fault(`Invalid datasource: ${datasourceId}`);
  const endpoint = getEndpoint(datasource, named?.collectionId, named?.endpointId);
  const url = named && apiURL({ datasource, ...named, apiParams: params });
  if (!endpoint || !url) return fault('Endpoint info missing');
  const method = getEndpointMethod(endpoint);
  return request({ datasourceId, url, method, ...(method !== 'get' && { body: params }) });
}

const fault = (message: string): Reply => ({ ok: false, failure: { kind: 'fault', message } });
