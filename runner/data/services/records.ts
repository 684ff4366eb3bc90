import type { RouteParams } from '../../definition/action';
import type { RecordId, StoredRecord } from '../../definition/record';
import type { Datasource } from '../../definition/schema';
import type { FetchRequest } from '../bindings/dependency';
import { getEndpoint } from '../pure/apiCollections';
import type { PlainRecord } from '../pure/recordPaths';
import type { Reply } from '../pure/reply';
import { getItemById, type CreateMeta, type DeleteMeta, type UpdateMeta } from '../store/data';
import type { AsyncAction, FunctionAction } from '../store/dispatch';
import { apiURL, buildURL, databaseURL } from './databaseAddresses';
import { request } from './request';

/** Dispatched, it resolves once the store has taken the outcome. */
type Work<T = unknown> = FunctionAction<Promise<Reply<T>>>;

/** Fetches a list, or one record when the request names one. */
export const fetch =
  (baseURL: string, asked: FetchRequest): Work =>
  dispatch => {
    const { datasource, datasourceId, collectionId, endpointId, id } = asked;
    const endpoint = getEndpoint(datasource, collectionId, endpointId);
    const isList = id === null || endpoint?.type === 'list' || endpoint?.isList === true;
    return dispatch({
      type: isList ? 'FETCH_COLLECTION' : 'FETCH_OBJECT',
      payload: () => request({ datasourceId, url: fetchURL(baseURL, asked) }),
      meta: asked,
    });
  };

function fetchURL(baseURL: string, asked: FetchRequest): string {
  const { datasource, tableId = '', collectionId = '' } = asked;
  if (datasource?.type !== 'api') return buildURL(baseURL, { ...asked, tableId });
  const url = apiURL({ ...asked, datasource, collectionId });
  if (url === null) throw new Error(`The collection "${collectionId}" has no endpoint to read from`);
  return url;
}

interface TableWrite {
  readonly datasourceId: string;
  readonly tableId: string;
  readonly datasource?: Datasource | undefined;
  readonly getParams?: () => RouteParams;
}

interface RecordWrite extends TableWrite {
  readonly objectId: RecordId;
}

export interface Creation extends TableWrite {
  /** The values by field id. */
  readonly object: PlainRecord;
}

export interface Update extends RecordWrite {
  /** The changed values by field id. */
  readonly object: PlainRecord;
  /** The values were worked out from stored ones ("points + 1"). */
  readonly workedOut?: boolean;
}

/** Brings the created record. */
export const createObject =
  (baseURL: string, { datasourceId, tableId, object }: Creation): Work<StoredRecord> =>
  dispatch => {
    const meta: CreateMeta = { datasourceId, tableId };
    const url = () => buildURL(baseURL, meta);
    return dispatch({
      type: 'CREATE_OBJECT',
      payload: () => request<StoredRecord>({ datasourceId, url: url(), method: 'post', body: object }),
      meta,
    });
  };

/** Shows the change at once, unless it has to be confirmed first, and takes it back when it is refused. */
export const updateObject =
  (baseURL: string, { datasourceId, tableId, objectId, object, workedOut }: Update): Work<StoredRecord> =>
  (dispatch, getState) => {
    const oldObject = getItemById(getState(), tableId, objectId);
    const updatedAt = momentAfter(oldObject?.updated_at);
    const meta: UpdateMeta = {
      baseURL,
      datasourceId,
      tableId,
      objectId,
      object,
      oldObject,
      updatedAt,
      workedOut,
    };
    return dispatch({ type: 'UPDATE_OBJECT', payload: () => sendUpdate(meta), meta });
  };

/** Now, but never the moment given: two updates of a record must stay apart. */
function momentAfter(moment: string | undefined): string {
  const now = new Date();
  const text = now.toISOString();
  return text === moment ? new Date(now.getTime() + 1).toISOString() : text;
}

export const deleteObject = (
  baseURL: string,
  { datasourceId, tableId, objectId }: RecordWrite,
): AsyncAction<unknown, DeleteMeta> => {
  const meta: DeleteMeta = { baseURL, datasourceId, tableId, objectId };
  return { type: 'DELETE_OBJECT', payload: () => sendDelete(meta), meta };
};

const recordURL = ({ baseURL, datasourceId, tableId, objectId }: DeleteMeta) =>
  buildURL(baseURL, { datasourceId, tableId, id: objectId });

export const sendUpdate = (meta: UpdateMeta) =>
  request<StoredRecord>({
    datasourceId: meta.datasourceId,
    url: recordURL(meta),
    method: 'put',
    body: meta.object,
  });

export const sendDelete = (meta: DeleteMeta) =>
  request({ datasourceId: meta.datasourceId, url: recordURL(meta), method: 'delete' });

export interface Association {
  readonly baseURL: string;
  readonly datasourceId: string;
  readonly table1Id: string;
  readonly object1Id: RecordId;
  readonly table2Id: string;
  readonly object2Id: RecordId;
  /** The relation field of the first record. */
  readonly fieldId: string;
}

/** Links two records. The change shows after the next fetch of either. */
export const createAssociation = (association: Association): AsyncAction => {
  const { baseURL, datasourceId, table1Id, object1Id, table2Id, object2Id, fieldId } = association;
  const address = { datasourceId, tableId: table1Id, id: object1Id, relation: [fieldId] };
  return {
    type: 'CREATE_ASSOCIATION',
    payload: () =>
      request({
        datasourceId,
        url: buildURL(baseURL, address),
        method: 'post',
        body: { tableId: table2Id, id: object2Id },
      }),
  };
};

export const deleteAssociation = (association: Association): AsyncAction => {
  const { baseURL, datasourceId, table1Id, object1Id, table2Id, object2Id, fieldId } = association;
  const relation = [fieldId, table2Id, object2Id];
  return {
    type: 'DELETE_ASSOCIATION',
    payload: () =>
      request({
        datasourceId,
        url: buildURL(baseURL, { datasourceId, tableId: table1Id, id: object1Id, relation }),
        method: 'delete',
      }),
  };
};

/** Asks whether the service blocks navigations and links. */
export const verifyActionBlocked = (
  baseURL: string,
  { datasourceId }: { readonly datasourceId: string },
): AsyncAction => ({
  type: 'VERIFY_ACTION_BLOCKED',
  payload: () => request({ datasourceId, url: databaseURL(baseURL, datasourceId, 'verify-action') }),
  meta: { datasourceId },
});
