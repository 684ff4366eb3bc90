import { tables } from '../../app/schema';
import { updateRecord } from '../records/writing/saveRecord';
import type { Query } from '../storage/database';
import { keepSession, type Requester } from './sessions';
import { noTemporary } from './temporaryPassword';

const { id: tableId, fields } = tables.Users;

/** Gives a member a new password, hashed. It ends the mailed temporary one, and all sessions but the requester's own. */
export async function setPassword(query: Query, requester: Requester, userId: number, password: string) {
  await updateRecord(query, tableId, userId, { ...noTemporary, [fields.Password.id]: password });
  const { user, sessionId } = requester;
  if (user?.id === userId && sessionId) await keepSession(query, userId, sessionId, password);
}
