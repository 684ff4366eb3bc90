import type { Datasource } from '../../definition/schema';
import { getPayload } from '../pure/tokenPayload';
import { reducerOf } from './reducerOf';
import type { AuthState, StoreState } from './state';
import {
  LOAD_COMPLETE,
  LOAD_SUCCESS,
  LOGOUT,
  SET_AUTH_TOKEN,
  SET_TEMPORARY_LOGIN_STATUS,
} from './privateTypes';
import { fulfilled } from './asyncEvents';

/** What a log-in brings. */
export interface Session {
  readonly datasourceId: string;
  readonly token: string;
  /** The person used a temporary password and should choose a new one. */
  readonly temporary: boolean;
}

/** Throws for a blank id: a session is kept under the id of its datasource. */
export function requireDatasourceId(datasourceId: string): string {
  if (!datasourceId) throw new Error('datasourceId cannot be blank');
  return datasourceId;
}

export const logout = (datasourceIds: readonly string[]) => ({
  type: LOGOUT,
  datasourceIds: datasourceIds.map(requireDatasourceId),
});

export const setAuthToken = (datasourceId: string, token: string) => ({
  type: SET_AUTH_TOKEN,
  datasourceId: requireDatasourceId(datasourceId),
  token,
});

/** A session that was read back from the device. */
export const sessionLoaded = (datasourceId: string, token: string) => ({
  type: LOAD_SUCCESS,
  datasourceId,
  token,
});

export const sessionsLoaded = () => ({ type: LOAD_COMPLETE });

export const setTemporaryLoginStatus = (value: boolean) => ({ type: SET_TEMPORARY_LOGIN_STATUS, value });

const initial: AuthState = { tokens: {}, restartComplete: false, userUsedTemporaryLogin: false };

const keepToken = (state: AuthState, { datasourceId, token }: ReturnType<typeof setAuthToken>) => ({
  ...state,
  tokens: { ...state.tokens, [datasourceId]: token },
});

export const auth = reducerOf<AuthState>(initial, {
  [LOAD_SUCCESS]: keepToken,
  [SET_AUTH_TOKEN]: keepToken,
  [LOAD_COMPLETE]: state => ({ ...state, restartComplete: true }),
  [fulfilled('AUTHENTICATE')]: (state, { payload }: { payload: Session }) => ({
    ...state,
    tokens: { ...state.tokens, [payload.datasourceId]: payload.token },
    userUsedTemporaryLogin: payload.temporary,
  }),
  [LOGOUT]: () => ({ ...initial, restartComplete: true }),
  [SET_TEMPORARY_LOGIN_STATUS]: (state, { value }: ReturnType<typeof setTemporaryLoginStatus>) => ({
    ...state,
    userUsedTemporaryLogin: value,
  }),
});

/** Whether a log-in takes the place of another member's session. */
export function replacesMember({ auth }: StoreState, { datasourceId, token }: Session): boolean {
  const before = getPayload(auth.tokens[datasourceId]);
  return before !== null && before.userId !== getPayload(token)?.userId;
}

export const getAuthToken = ({ auth }: StoreState, datasourceId: string): string | undefined =>
  auth.tokens[datasourceId];

/** Whether somebody is logged in to one of the datasources; null while that isn't known yet. */
export function getAuthenticated(
  { auth }: StoreState,
  datasources: Readonly<Record<string, Datasource>> | null | undefined,
): boolean | null {
  if (!datasources || !auth.restartComplete) return null;
  return Object.keys(datasources).some(id => getPayload(auth.tokens[id]) !== null);
}
