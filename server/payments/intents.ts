import { randomUUID } from 'node:crypto';
import sql from 'sql-template-tag';
import type { Query } from '../storage/database';
import type { Card } from './payers';

/** What a card is to be confirmed for. It is done as soon as there is a card. */
export const intents = sql`
  client_secret text primary key,
  user_id integer not null references "Users" on delete cascade,
  charge jsonb,
  once_key text,
  card jsonb,
  unique (user_id, once_key)`;

/** What is charged, in the smallest unit of the currency. */
export interface Charge {
  readonly amount: number;
  readonly currency: string;
  readonly receiptTo: string;
  readonly description: string;
  /** Somebody else's account that gets the money, and what the platform keeps of it. */
  readonly account?: string;
  readonly fee?: number;
}

export interface Intent {
  readonly clientSecret: string;
  /** Nothing where only the card is confirmed. */
  readonly charge: Charge | null;
  readonly card: Card | null;
}

const columns = sql`client_secret "clientSecret", charge, card`;

/** Asked again with the same key, it brings what is there already. */
export async function createIntent(
  query: Query,
  userId: number,
  charge: Charge | null,
  onceKey: string | null = null,
): Promise<Intent> {
  const secret = `${charge ? 'pi' : 'seti'}_${randomUUID()}_secret_${randomUUID()}`;
  await query(sql`
    insert into server.intents (client_secret, user_id, charge, once_key)
    values (${secret}, ${userId}, ${charge && JSON.stringify(charge)}, ${onceKey})
    on conflict (user_id, once_key) do nothing`);
  const [intent] = await query<Intent>(sql`
    select ${columns} from server.intents
    where client_secret = ${secret} or (user_id = ${userId} and once_key = ${onceKey})`);
  return intent!;
}

/** Nobody else changes it before this transaction has ended. */
export async function findIntent(
  query: Query,
  userId: number,
  clientSecret: unknown,
): Promise<Intent | undefined> {
  if (typeof clientSecret !== 'string') return undefined;
  const [intent] = await query<Intent>(sql`
    select ${columns} from server.intents
    where client_secret = ${clientSecret} and user_id = ${userId} for update`);
  return intent;
}

export const finishIntent = (query: Query, { clientSecret }: Intent, card: Card) =>
  query(sql`update server.intents set card = ${JSON.stringify(card)} where client_secret = ${clientSecret}`);

/** The confirmed card of that name. */
export async function findConfirmedCard(
  query: Query,
  userId: number,
  cardId: unknown,
): Promise<Card | undefined> {
  if (typeof cardId !== 'string') return undefined;
  const [found] = await query<Pick<Intent, 'card'>>(sql`
    select card from server.intents where user_id = ${userId} and card ->> 'id' = ${cardId} limit 1`);
  return found?.card ?? undefined;
}
