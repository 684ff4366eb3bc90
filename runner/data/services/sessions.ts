import { deepGet, type PlainRecord } from '../pure/recordPaths';
import type { Reply } from '../pure/reply';
import { requireDatasourceId, sessionLoaded, sessionsLoaded, type Session } from '../store/auth';
import type { AsyncAction, FunctionAction } from '../store/dispatch';
import { loginUrl, loginUrlExternal } from './databaseAddresses';
import { request } from './request';
import { readSessions } from './sessionStore';

/** Brings the saved sessions back, in the background. `getAuthenticated` tells when that is done. */
export const restartSession = (): FunctionAction<void> => (dispatch, _, device) =>
  void readSessions(device).then(sessions => {
    for (const [datasourceId, token] of sessions) dispatch(sessionLoaded(datasourceId, token));
    dispatch(sessionsLoaded());
  });

const logIn = (datasourceId: string, reply: () => Promise<Reply>): AsyncAction<Session> => ({
  type: 'AUTHENTICATE',
  payload: async () => toSession(requireDatasourceId(datasourceId), await reply()),
});

/** A reply without a token is a failed log-in, whatever its status. */
function toSession(datasourceId: string, reply: Reply): Reply<Session> {
  if (!reply.ok) return reply;
  const token = deepGet(reply.data, ['token']);
  if (typeof token !== 'string' || !token) {
    return { ok: false, failure: { kind: 'fault', message: 'The log-in brought no session token' } };
  }
  return { ...reply, data: { datasourceId, token, temporary: Boolean(deepGet(reply.data, ['temporary'])) } };
}

/** Logs in with `email` or `username` and `password`. */
export const authenticate = (baseURL: string, datasourceId: string, credentials: PlainRecord) =>
  logIn(datasourceId, () =>
    request({ url: loginUrl(baseURL, datasourceId), method: 'post', body: credentials }),
  );

interface ExternalLogIn {
  readonly inputs: PlainRecord;
  readonly tokenConfig: { readonly authToken: string; readonly id?: string | undefined };
  readonly customActionId: string;
  readonly appId: string;
}

export const authenticateExternal = (baseURL: string, datasourceId: string, body: ExternalLogIn) =>
  logIn(datasourceId, () => request({ url: loginUrlExternal(baseURL, datasourceId), method: 'post', body }));

/** Takes over the reply of a log-in that the caller has made itself. */
export const authenticateOAuth = (datasourceId: string, reply: Reply) =>
  logIn(datasourceId, async () => reply);
