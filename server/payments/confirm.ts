import type { PlainRecord } from '../../runner/data/pure/recordPaths';
import type { Query } from '../storage/database';
import { findIntent, finishIntent, type Intent } from './intents';
import { findPayer, getPayer, setCard, type Card } from './payers';
import { refuse } from './refuse';
import { runSubscription } from './subscriptions';
import { takeCard } from './testCards';

interface Confirmed {
  readonly intent: Intent;
  /** Whether this call has charged the card; a repeated one charges nothing. */
  readonly isNew: boolean;
}

/** What the payment service does when a card is confirmed. Nothing while the card's bank asks the owner. */
export async function confirmIntent(
  query: Query,
  userId: number,
  { clientSecret, savedMethod, card: typed, isApproved, futureUse }: PlainRecord,
): Promise<Confirmed | undefined> {
  const intent = await findIntent(query, userId, clientSecret);
  if (!intent) refuse(404, 'この支払いは見つかりませんでした。');
  if (intent.card) return { intent, isNew: false };

  const card = savedMethod
    ? await findSaved(query, userId, savedMethod)
    : takeCard(typed, isApproved === true);
  if (!card) return undefined;
  await finishIntent(query, intent, card);
  const isSubscription = await runSubscription(query, userId, intent);
  const { card: usual } = await getPayer(query, userId);
  if (isSubscription || (futureUse && !usual)) await setCard(query, userId, card);
  return { intent: { ...intent, card }, isNew: true };
}

async function findSaved(query: Query, userId: number, id: unknown): Promise<Card> {
  const payer = await findPayer(query, userId);
  if (payer?.card?.id === id && payer?.card) return payer.card;
  return refuse(404, 'このカードは使えません。');
}
