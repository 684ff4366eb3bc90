import type { Context } from 'hono';
import type { Env } from '../service';
import type { Row } from '../storage/row';
import type { Store } from '../storage/store';

/** Under this name a record's secrets hold which request has made it. */
const MAKER = 'made by';

/** What a new record keeps of its request: whose it was, and the key that the app repeats it with. */
export function getMaker(c: Context<Env>): Row['secrets'] {
  const key = c.req.header('Idempotency-Key');
  return key ? { [MAKER]: `${c.get('requester').user?.id ?? 'visitor'} ${key}` } : {};
}

/** The record that an earlier attempt has made, whose answer never reached the app. */
export function findMade(store: Store, tableId: string, { [MAKER]: maker }: Row['secrets']): Row | undefined {
  if (!maker) return undefined;
  for (const row of store.rows(tableId).values()) if (row.secrets[MAKER] === maker) return row;
  return undefined;
}
