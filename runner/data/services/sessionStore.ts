import type { logout, Session } from '../store/auth';
import type { DataDevice } from '../store/dispatch';
import type { Reactions } from '../store/reactions';
import { LOAD_SUCCESS, LOGOUT, SET_AUTH_TOKEN } from '../store/privateTypes';
import { tokenCache } from './tokenCache';
import { fulfilled } from '../store/asyncEvents';

type Stores = Pick<DataDevice, 'storage' | 'secureStorage'>;

const keyOf = (datasourceId: string) => `SESSION_TOKEN-${datasourceId}`;

/** The phone's secure storage can't list its keys: ordinary storage notes which datasources have a session. */
const index = 'SESSION_DATASOURCES';

/** The saved sessions: datasource id and token. */
export async function readSessions(stores: Stores): Promise<(readonly [string, string])[]> {
  const listed = (await stores.storage.keys()).flatMap(key => /^SESSION_TOKEN-(\w+)$/.exec(key)?.[1] ?? []);
  const sessions: (readonly [string, string])[] = [];
  for (const id of new Set([...(await readIndex(stores)), ...listed])) {
    const token = (await stores.secureStorage.read(keyOf(id))) || (await moveToSecureStorage(stores, id));
    if (token) sessions.push([id, token]);
  }
  return sessions;
}

async function saveSession(stores: Stores, datasourceId: string, token: string) {
  await stores.secureStorage.write(keyOf(datasourceId), token);
  await writeIndex(stores, [...(await readIndex(stores)), datasourceId]);
}

async function removeSessions(stores: Stores, datasourceIds: readonly string[]) {
  for (const id of datasourceIds) await stores.secureStorage.remove(keyOf(id));
  const others = (await readIndex(stores)).filter(id => !datasourceIds.includes(id));
  await writeIndex(stores, others);
}

/** Earlier versions of the app kept sessions in ordinary storage. */
async function moveToSecureStorage(stores: Stores, id: string): Promise<string | null> {
  const token = await stores.storage.read(keyOf(id));
  if (token) {
    await saveSession(stores, id, token);
    await stores.storage.remove(keyOf(id));
  }
  return token;
}

const readIndex = async ({ storage }: Stores) =>
  ((await storage.read(index)) ?? '').split(' ').filter(id => /^\w+$/.test(id));

const writeIndex = ({ storage }: Stores, ids: readonly string[]) =>
  storage.write(index, [...new Set(ids)].join(' '));

type Token = Pick<Session, 'datasourceId' | 'token'>;

/** Requests carry the newest token, and the device keeps the sessions for the next start. */
export function storeSessions(device: DataDevice): Reactions {
  let lastWrite = Promise.resolve();
  const keep = ({ datasourceId, token }: Token) => {
    tokenCache.set(datasourceId, token);
    lastWrite = lastWrite.then(() => saveSession(device, datasourceId, token));
  };
  return {
    [LOAD_SUCCESS]: ({ datasourceId, token }: Token) => void tokenCache.set(datasourceId, token),
    [SET_AUTH_TOKEN]: keep,
    [fulfilled('AUTHENTICATE')]: ({ payload }: { payload: Session }) => keep(payload),
    [LOGOUT]: ({ datasourceIds }: ReturnType<typeof logout>) => {
      for (const id of datasourceIds) tokenCache.delete(id);
      // Who logs in as somebody else has the new session by then, and what the server has kept of it stays.
      const isOver = (id: string) => !tokenCache.has(id);
      lastWrite = lastWrite.then(() => removeSessions(device, datasourceIds.filter(isOver)));
    },
  };
}
