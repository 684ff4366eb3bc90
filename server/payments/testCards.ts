import { randomUUID } from 'node:crypto';
import { isRecord } from '../../runner/data/pure/recordPaths';
import type { Card } from './payers';
import { refuse } from './refuse';

interface TestCard extends Pick<Card, 'brand' | 'last4'> {
  /** How its bank takes each payment, if not well. */
  readonly bank?: 'refuses' | 'asks';
}

/** The cards that the payment service has published for tests, by its names for them. */
const testCards: ReadonlyMap<unknown, TestCard> = new Map([
  ['pm_card_visa', { brand: 'visa', last4: '4242' }],
  ['pm_card_mastercard', { brand: 'mastercard', last4: '4444' }],
  ['pm_card_jcb', { brand: 'jcb', last4: '0505' }],
  ['pm_card_chargeDeclined', { brand: 'visa', last4: '0002', bank: 'refuses' }],
  ['pm_card_authenticationRequired', { brand: 'visa', last4: '3184', bank: 'asks' }],
]);

/** The card that was typed; nothing while its bank still asks the owner. */
export function takeCard(typed: unknown, isApproved: boolean): Card | undefined {
  const { token, expiryMonth, expiryYear } = isRecord(typed) ? typed : {};
  const card = testCards.get(token);
  if (!card) refuse(400, 'このカードは使えません。');
  if (card.bank === 'refuses') refuse(402, 'カードが拒否されました。別のカードをお使いください。');
  if (card.bank === 'asks' && !isApproved) return undefined;
  const { brand, last4 } = card;
  const id = `pm_${randomUUID()}`;
  return { id, brand, last4, expiryMonth: Number(expiryMonth), expiryYear: Number(expiryYear) };
}
