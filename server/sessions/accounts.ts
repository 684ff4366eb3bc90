import { tables } from '../../app/schema';
import type { Row } from '../storage/row';
import type { Store } from '../storage/store';

const { Email, Username } = tables.Users.fields;

const toKey = (name: unknown) => (typeof name === 'string' ? name.trim().toLowerCase() : '');

/** The user who logs in with this e-mail address or user name, however it is capitalised. */
export function findAccount(store: Store, names: { email?: unknown; username?: unknown }): Row | undefined {
  const email = toKey(names.email);
  const username = toKey(names.username);
  return [...store.rows(tables.Users.id).values()].find(
    ({ fields }) =>
      (email && toKey(fields[Email.id]) === email) || (username && toKey(fields[Username.id]) === username),
  );
}
