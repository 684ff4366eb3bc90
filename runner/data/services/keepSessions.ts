import type { logout, Session } from '../store/auth';
import type { DataDevice } from '../store/dispatch';
import type { Reactions } from '../store/reactions';
import { LOAD_SUCCESS, LOGOUT, SET_AUTH_TOKEN } from '../store/tokens';
import { removeSessions, saveSession } from './savedSessions';
import { sessionTokens } from './sessionTokens';

type Token = Pick<Session, 'datasourceId' | 'token'>;

/** Requests carry the newest token, and the device keeps the sessions for the next start. */
export function keepSessions(device: DataDevice): Reactions {
  let lastWrite = Promise.resolve();
  const keep = ({ datasourceId, token }: Token) => {
    sessionTokens.set(datasourceId, token);
    lastWrite = lastWrite.then(() => saveSession(device, datasourceId, token));
  };
  return {
    [LOAD_SUCCESS]: ({ datasourceId, token }: Token) => void sessionTokens.set(datasourceId, token),
    [SET_AUTH_TOKEN]: keep,
    AUTHENTICATE_FULFILLED: ({ payload }: { payload: Session }) => keep(payload),
    [LOGOUT]: ({ datasourceIds }: ReturnType<typeof logout>) => {
      for (const id of datasourceIds) sessionTokens.delete(id);
      lastWrite = lastWrite.then(() => removeSessions(device, datasourceIds));
    },
  };
}
