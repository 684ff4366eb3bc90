import sql, { type Sql } from 'sql-template-tag';
import { tables } from '../../app/schema';
import { toStoredDayText } from '../../runner/data/pure/dates';
import { columnsOf } from '../records/tables/salonColumns';
import { createRecord, updateRecord } from '../records/writing/saveRecord';
import type { Query } from '../storage/database';
import { createIntent, findIntent, type Intent } from './intents';
import { prices, type Price } from './prices';
import { refuse } from './refuse';

/**
 * One for each member and price: whoever starts it again goes on with the same. "open": its card isn't confirmed
 * yet. While it runs, the member has a record in Stripe Subscription.
 */
export const subscriptions = sql`
  user_id integer not null references "Users" on delete cascade,
  price_id text not null,
  state text not null default 'off' check (state in ('off', 'open', 'running')),
  quantity integer not null default 1,
  intent text unique,
  paid_until timestamptz,
  record_id integer unique references "Stripe Subscription" on delete set null,
  primary key (user_id, price_id)`;

interface Stored {
  readonly state: 'off' | 'open' | 'running';
  readonly quantity: number;
  readonly intent: string | null;
  readonly isPaid: boolean | null;
}

interface Wanted {
  readonly priceId: unknown;
  readonly quantity: unknown;
  readonly receiptTo: string;
}

/** What is left to confirm with a card. Nobody is charged again for time that is paid. */
export async function startSubscription(query: Query, userId: number, wanted: Wanted): Promise<Intent> {
  const price = prices.get(wanted.priceId);
  const quantity = Number(wanted.quantity ?? 1);
  if (!price || !(Number.isInteger(quantity) && quantity > 0 && quantity <= 100)) {
    refuse(400, 'このプランは申し込めません。');
  }
  const [member] = await query<{ hasLeft: boolean | null }>(sql`
    select ${columnsOf('Users').退会済} "hasLeft" from "Users" where id = ${userId}`);
  if (member?.hasLeft) refuse(403, '退会済みのため、申し込めません。');

  const isThis = sql`user_id = ${userId} and price_id = ${String(wanted.priceId)}`;
  await query(sql`
    insert into server.subscriptions (user_id, price_id) values (${userId}, ${String(wanted.priceId)})
    on conflict do nothing`);
  const [stored] = await query<Stored>(sql`
    select state, quantity, intent, paid_until > now() "isPaid"
    from server.subscriptions where ${isThis} for update`);

  const { state, isPaid } = stored!;
  const before = await findIntent(query, userId, stored!.intent);
  const stillFits = Boolean(before?.charge) !== Boolean(isPaid) && stored!.quantity === quantity;
  if (before && (state === 'running' || (state === 'open' && stillFits))) return before;

  await dropUnconfirmed(query, isThis);
  const charge = {
    amount: price.amount * quantity,
    currency: price.currency,
    receiptTo: wanted.receiptTo,
    description: 'メンバーズパスポート',
  };
  const intent = await createIntent(query, userId, isPaid ? null : charge);
  await query(sql`
    update server.subscriptions set state = 'open', quantity = ${quantity}, intent = ${intent.clientSecret}
    where ${isThis}`);
  return intent;
}

const { パスポート有効期限 } = tables.Users.fields;
const { User } = tables['Stripe Subscription'].fields;

/** Whether the confirmed intent has started a subscription. */
export async function runSubscription(query: Query, userId: number, { clientSecret, charge }: Intent) {
  const [begun] = await query<{ priceId: string; paidUntil: number }>(sql`
    update server.subscriptions
    set state = 'running', paid_until = ${charge ? sql`now() + interval '1 month'` : sql`paid_until`}
    where intent = ${clientSecret} and state = 'open'
    returning price_id "priceId", extract(epoch from paid_until)::float8 * 1000 "paidUntil"`);
  if (!begun) return false;
  const recordId = await createRecord(query, tables['Stripe Subscription'].id, { [User.id]: userId });
  await query(sql`update server.subscriptions set record_id = ${recordId} where intent = ${clientSecret}`);
  await updateRecord(query, tables.Users.id, userId, {
    [パスポート有効期限.id]: toStoredDayText(begun.paidUntil),
  });
  return true;
}

interface Running {
  readonly plan: Price;
  /** In seconds since 1970. */
  readonly current_period_end: number;
}

export async function findSubscription(query: Query, userId: number): Promise<Running | undefined> {
  const [found] = await query<{ priceId: string; quantity: number; end: number }>(sql`
    select price_id "priceId", quantity, floor(extract(epoch from paid_until))::float8 "end"
    from server.subscriptions where user_id = ${userId} and state = 'running' order by paid_until desc limit 1`);
  const price = prices.get(found?.priceId);
  if (!found || !price) return undefined;
  return { plan: { ...price, amount: price.amount * found.quantity }, current_period_end: found.end };
}

/** The member is no longer charged. What is paid stays theirs until its end. */
export async function endSubscriptions(query: Query, userId: number) {
  await query(sql`
    delete from "Stripe Subscription" where ${columnsOf('Stripe Subscription').User} = ${userId}`);
  await end(query, sql`user_id = ${userId}`);
}

/** The same for the one that this record stands for. */
export const endSubscriptionOf = (query: Query, recordId: number) => end(query, sql`record_id = ${recordId}`);

async function end(query: Query, isMeant: Sql) {
  await dropUnconfirmed(query, isMeant);
  await query(sql`update server.subscriptions set state = 'off', intent = null where ${isMeant}`);
}

/** A phone may still hold it: nobody must pay for what no longer starts. */
const dropUnconfirmed = (query: Query, isMeant: Sql) =>
  query(sql`
    delete from server.intents where card is null
    and client_secret in (select intent from server.subscriptions where ${isMeant})`);
