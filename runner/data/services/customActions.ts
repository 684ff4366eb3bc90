import { databaseURL } from './databaseAddresses';
import type { PlainRecord } from '../pure/recordPaths';
import { request } from './request';

/** Has the service run one of the app's custom actions. Brings the action's output. */
export const executeAPICustomAction = (
  baseURL: string,
  datasourceId: string,
  customActionId: string,
  inputs: PlainRecord,
) =>
  request({
    datasourceId,
    url: databaseURL(baseURL, datasourceId, 'custom-actions', customActionId),
    method: 'post',
    body: { inputs },
  });
