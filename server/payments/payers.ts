import { randomUUID } from 'node:crypto';
import sql from 'sql-template-tag';
import type { Query } from '../storage/database';

/** Each member is one customer of the payment service, whatever they pay for. */
export const payers = sql`
  user_id integer primary key references "Users" on delete cascade,
  customer text not null unique,
  card jsonb`;

/** All that is kept of a card. */
export interface Card {
  readonly id: string;
  readonly brand: string;
  readonly last4: string;
  readonly expiryMonth: number;
  readonly expiryYear: number;
}

export interface Payer {
  readonly customer: string;
  /** The one that pays unless another is typed. */
  readonly card: Card | null;
}

export async function findPayer(query: Query, userId: number): Promise<Payer | undefined> {
  const [payer] = await query<Payer>(sql`select customer, card from server.payers where user_id = ${userId}`);
  return payer;
}

export async function getPayer(query: Query, userId: number): Promise<Payer> {
  await query(sql`
    insert into server.payers (user_id, customer) values (${userId}, ${`cus_${randomUUID()}`})
    on conflict (user_id) do nothing`);
  return (await findPayer(query, userId))!;
}

export const setCard = (query: Query, userId: number, card: Card) =>
  query(sql`update server.payers set card = ${JSON.stringify(card)} where user_id = ${userId}`);
