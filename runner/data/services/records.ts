import type { Comparator } from '../../definition/binding';
import type { RecordId, StoredRecord } from '../../definition/record';
import { encodeColumnFilter } from '../bindings/columnFilter';
import type { BindingEvalContext } from '../bindings/context';
import type { FetchRequest } from '../bindings/dependencies/dependency';
import { isExternalCollection, resolveAuth, resolveEndpoints } from '../bindings/externalCollections';
import { getEndpoint } from '../pure/apiCollections';
import { hashObject } from '../pure/hashObject';
import type { PlainRecord } from '../pure/recordPaths';
import { answered, type Reply } from '../pure/reply';
import { makeKey, startAttempt } from '../store/attempts';
import {
  getItemById,
  isMissing,
  type CreateMeta,
  type DeleteMeta,
  type ChangeQuery,
  type ExternalSettings,
  type UpdateMeta,
} from '../store/data';
import type { StoreState } from '../store/state';
import type { AsyncAction, FunctionAction } from '../store/dispatch';
import { apiURL, buildURL, databaseURL } from './databaseAddresses';
import { request } from './request';

/** Dispatched, it resolves once the store has taken the outcome. */
type Work<T = unknown> = FunctionAction<Promise<Reply<T>>>;

/**
 * What a request for a table carries when the service reads its records from an external API. The
 * context evaluates the bindings in these settings; without one there are none.
 */
function getExternalSettings(
  state: StoreState,
  { datasourceId, tableId }: Pick<FetchRequest, 'datasourceId' | 'tableId'>,
  context: BindingEvalContext | undefined,
): ExternalSettings {
  const datasource = context?.getDatasources()[datasourceId];
  if (!context || !isExternalCollection(datasource, tableId)) return {};
  return {
    auth: resolveAuth(state, datasource, tableId, context),
    endpoints: resolveEndpoints(state, datasource, tableId, context),
  };
}

/** Fetches a list, or one record when the request names one. */
export const fetch =
  (baseURL: string, asked: FetchRequest, context?: BindingEvalContext): Work =>
  (dispatch, getState) => {
    const { datasource, datasourceId, collectionId, endpointId, id } = asked;
    const endpoint = getEndpoint(datasource, collectionId, endpointId);
    const isList = id === null || endpoint?.type === 'list' || endpoint?.isList === true;
    const address = { ...asked, ...getExternalSettings(getState(), asked, context) };
    return dispatch({
      type: isList ? 'FETCH_COLLECTION' : 'FETCH_OBJECT',
      payload: () => request({ datasourceId, url: fetchURL(baseURL, address) }),
      meta: { ...asked, askedAt: performance.now() },
    });
  };

function fetchURL(baseURL: string, asked: FetchRequest & ExternalSettings): string {
  const { datasource, tableId = '', collectionId = '' } = asked;
  if (datasource?.type !== 'api') return buildURL(baseURL, { ...asked, tableId });
  const url = apiURL({ ...asked, datasource, collectionId });
  if (url === null) throw new Error(`The collection "${collectionId}" has no endpoint to read from`);
  return url;
}

interface RecordWrite extends CreateMeta {
  readonly objectId: RecordId;
}

/** `insist`: asks again until the service answers. */
type Insisting = Pick<AsyncAction, 'insist'>;

interface WrittenValues extends Insisting {
  /** By field id. */
  readonly object: PlainRecord;
  /** Fields that the clock has filled: whoever tries again a minute later means the same. */
  readonly timed?: readonly string[];
}

interface Creation extends CreateMeta, WrittenValues {}

export interface Update extends RecordWrite, WrittenValues, ChangeQuery {
  /** Shows only once the service has confirmed it, and is never sent a second time. */
  readonly confirmFirst?: boolean;
}

/** Brings the created record: the one that an earlier attempt has made, if that got no answer. */
export const createObject =
  (baseURL: string, creation: Creation, context?: BindingEvalContext): Work<StoredRecord> =>
  (dispatch, getState) => {
    const { datasourceId, tableId, object } = creation;
    const state = getState();
    const address = { datasourceId, tableId, ...getExternalSettings(state, creation, context) };
    const attempt = startAttempt(state, getContent({ datasourceId, tableId }, creation), creation.insist);
    return dispatch({
      type: 'CREATE_OBJECT',
      payload: () =>
        request<StoredRecord>({
          datasourceId,
          url: buildURL(baseURL, address),
          method: 'post',
          body: object,
          onceKey: attempt.key,
        }),
      meta: { datasourceId, tableId, attempt },
      insist: creation.insist,
    });
  };

/** What makes the write this one and no other. The device keeps it for a while, so it holds no password. */
function getContent(address: PlainRecord, { object, timed = [] }: WrittenValues): string {
  const told = Object.entries(object).filter(([field]) => field !== 'password' && !timed.includes(field));
  return hashObject({ ...address, object: Object.fromEntries(told) });
}

/** Shows the change at once, unless it has to be confirmed first, and reverts it when it is refused. */
export const updateObject =
  (
    baseURL: string,
    { insist, timed = [], ...update }: Update,
    context?: BindingEvalContext,
  ): Work<StoredRecord> =>
  (dispatch, getState) => {
    const state = getState();
    const { tableId, objectId, object, previous, condition } = update;
    const oldObject = getItemById(state, tableId, objectId);
    const updatedAt = momentAfter(oldObject?.updated_at);
    const settings = getExternalSettings(state, update, context);
    const content = getContent({ tableId, objectId, previous }, { object, timed });
    // Any other change may be made twice, and nothing is different.
    const attempt = previous || condition ? startAttempt(state, content, insist) : undefined;
    const meta: UpdateMeta = { baseURL, ...update, ...settings, oldObject, updatedAt, attempt };
    return dispatch({ type: 'UPDATE_OBJECT', payload: () => sendUpdate(meta), meta, insist });
  };

/** Now, but never the moment given: two updates of a record must stay apart. */
function momentAfter(moment: string | undefined): string {
  const now = new Date();
  const text = now.toISOString();
  return text === moment ? new Date(now.getTime() + 1).toISOString() : text;
}

/**
 * Insisting, it shows only when the service has confirmed it, and is refused if the record is gone already: somebody
 * else was quicker.
 */
export const deleteObject =
  (baseURL: string, { insist, ...record }: RecordWrite & Insisting, context?: BindingEvalContext): Work =>
  (dispatch, getState) => {
    const state = getState();
    const settings = getExternalSettings(state, record, context);
    const { tableId, objectId } = record;
    const guard = insist && { confirmFirst: true, ...onceWhile('id', '==', objectId) };
    const meta: DeleteMeta = { baseURL, ...record, ...settings, ...guard };
    let send = !insist && isMissing(state, tableId, objectId) ? repeatDelete : sendDelete;
    const payload = () => {
      const reply = send(meta);
      send = repeatDelete;
      return reply;
    };
    return dispatch({ type: 'DELETE_OBJECT', payload, meta, insist });
  };

/** Has the service make a change only while this holds for the record, and only once however often it is asked. */
const onceWhile = (field: string, type: Comparator, value: RecordId) => ({
  condition: encodeColumnFilter([[{ field, type, value }]]),
  onceKey: makeKey(),
});

function recordURL({ baseURL, datasourceId, tableId, objectId: id, ...more }: DeleteMeta): string {
  const { auth, endpoints, previous, condition } = more;
  return buildURL(baseURL, { datasourceId, tableId, id, auth, endpoints, previous, condition });
}

export const sendUpdate = (meta: UpdateMeta) =>
  request<StoredRecord>({
    datasourceId: meta.datasourceId,
    url: recordURL(meta),
    method: 'put',
    body: meta.object,
    onceKey: meta.attempt?.key,
  });

const sendDelete = (meta: DeleteMeta) =>
  request({
    datasourceId: meta.datasourceId,
    url: recordURL(meta),
    method: 'delete',
    onceKey: meta.onceKey,
  });

/** Deletes what should be gone already: to find nothing is a success. */
export async function repeatDelete(meta: DeleteMeta): Promise<Reply> {
  const reply = await sendDelete(meta);
  const isGone = !reply.ok && reply.failure.kind === 'refused' && [404, 410].includes(reply.failure.status);
  return isGone ? answered(null) : reply;
}

interface Association {
  readonly baseURL: string;
  readonly datasourceId: string;
  readonly table1Id: string;
  readonly object1Id: RecordId;
  readonly table2Id: string;
  readonly object2Id: RecordId;
  /** The relation field of the first record. */
  readonly fieldId: string;
  /** Refused if it is so already: somebody else was quicker. */
  readonly mustChange?: boolean;
}

/** Links two records. The change shows after the next fetch of either. */
export const createAssociation = (association: Association): AsyncAction => {
  const { table2Id: tableId, object2Id: id } = association;
  const send = relationRequest(association, 'listNotContains');
  return { type: 'CREATE_ASSOCIATION', payload: () => send([], { method: 'post', body: { tableId, id } }) };
};

export const deleteAssociation = (association: Association): AsyncAction => {
  const { table2Id, object2Id } = association;
  const send = relationRequest(association, 'listContains');
  return { type: 'DELETE_ASSOCIATION', payload: () => send([table2Id, object2Id], { method: 'delete' }) };
};

function relationRequest(association: Association, before: Comparator) {
  const { baseURL, datasourceId, table1Id, object1Id, object2Id, fieldId, mustChange } = association;
  const guard = mustChange ? onceWhile(fieldId, before, object2Id) : undefined;
  return (path: readonly RecordId[], how: { readonly method: string; readonly body?: PlainRecord }) => {
    const relation = [fieldId, ...path];
    const address = { datasourceId, tableId: table1Id, id: object1Id, relation, condition: guard?.condition };
    return request({ datasourceId, url: buildURL(baseURL, address), onceKey: guard?.onceKey, ...how });
  };
}

/** Asks whether the service blocks navigations and links. */
export const verifyActionBlocked = (
  baseURL: string,
  { datasourceId }: { readonly datasourceId: string },
): AsyncAction => ({
  type: 'VERIFY_ACTION_BLOCKED',
  payload: () => request({ datasourceId, url: databaseURL(baseURL, datasourceId, 'verify-action') }),
  meta: { datasourceId },
});
