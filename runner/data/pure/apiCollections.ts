import type { RecordId } from '../../definition/record';
import type { ApiCollection, ApiEndpoint, Datasource } from '../../definition/schema';
import type { PlainRecord } from './recordPaths';

/** A collection of a datasource that the app calls itself; nothing for the platform's own database. */
export const getCollectionOf = (
  datasource: Datasource | undefined,
  collectionId: string | undefined,
): ApiCollection | undefined =>
  datasource?.type === 'api' && collectionId !== undefined ? datasource.collections[collectionId] : undefined;

export const getEndpoint = (
  datasource: Datasource | undefined,
  collectionId: string | undefined,
  endpointId: string | undefined,
): ApiEndpoint | undefined =>
  getCollectionOf(datasource, collectionId)?.endpoints.find(({ id }) => id === endpointId);

const methods = { list: 'get', detail: 'get', create: 'post', update: 'put', delete: 'delete' } as const;

export const getEndpointMethod = ({ method, type }: ApiEndpoint) => method?.toLowerCase() ?? methods[type];

/** The id of a record as its service sent it; some outside services name their records by an address. */
export function getRecordKey(record: PlainRecord, collection?: ApiCollection): RecordId | undefined {
  const key = record[collection?.primaryKeyField ?? 'id'];
  if (typeof key !== 'string' && typeof key !== 'number') return undefined;
  return collection?.primaryKeyType === 'url' ? String(key).split('/').filter(Boolean).at(-1) : key;
}
