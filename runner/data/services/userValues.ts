import type { AppDefinition } from '../../definition/app';
import { joinURL } from '../pure/addresses';
import { deepGet, type PlainRecord } from '../pure/recordPaths';
import { answered, type Reply } from '../pure/reply';
import type { FunctionAction } from '../store/dispatch';
import { loginUrl } from './databaseAddresses';
import { registerDevice } from './pushDevices';
import { request } from './request';
import { authenticateOAuth } from './sessions';
import { getSessionToken } from './tokenCache';
import { getMainDatasourceId } from '../pure/getMainDatasourceId';

type App = Pick<AppDefinition, 'datasources'>;

/** What a kit has kept for the signed-in member; null without a session or a reply. */
export async function getUserValue(
  app: App,
  baseURL: string,
  libraryName: string,
  key: string,
): Promise<unknown> {
  if (!getSessionToken(app)) return null;
  const reply = await request({ datasourceId: getMainDatasourceId(app), url: joinURL(baseURL, 'values') });
  return reply.ok ? deepGet(reply.data, [libraryName, key]) : null;
}

/** Keeps a value for the signed-in member; without a session nothing is sent. */
export async function setUserValue(
  app: App,
  baseURL: string,
  libraryName: string,
  key: string,
  value: unknown,
): Promise<Reply> {
  if (!getSessionToken(app)) return answered({ [libraryName]: {} });
  return request({
    datasourceId: getMainDatasourceId(app),
    // Library names hold "/", which the service expects as it stands.
    url: joinURL(baseURL, 'values', libraryName, key),
    method: 'put',
    body: { value },
  });
}

type Runner = Parameters<typeof registerDevice>[0] & { readonly getBaseURL: () => string };

/**
 * Signs the member in with what a kit has obtained elsewhere. Brings the service's `retcode`, -1 for an
 * unusual reply, nothing for a failed sign-in.
 */
export const oauth =
  (params: PlainRecord, context: Runner): FunctionAction<Promise<unknown>> =>
  async dispatch => {
    const datasourceId = getMainDatasourceId(context.getApp());
    const url = loginUrl(context.getBaseURL(), datasourceId);
    const reply = await request({ url, method: 'post', body: { oauth: true, ...params } });
    const session = await dispatch(authenticateOAuth(datasourceId, reply));
    if (!reply.ok || !session.ok) {
      console.error('OAuth error! ', reply.ok ? 'no session' : reply.failure);
      return undefined;
    }
    if (reply.status !== 200) return -1;
    void dispatch(registerDevice(context));
    return deepGet(reply.data, ['retcode']);
  };
