import type { SavedMethod } from './api';
import type { CardState } from './sdk/contract';

export const noCard: CardState = { brand: null, complete: false, last4: null };

export const toCard = ({ card: { brand, last4 } }: SavedMethod): CardState => ({
  brand,
  last4,
  complete: true,
});

/** The end of a card's number, or dots where nobody knows it. */
export const endOf = ({ last4 }: CardState) => last4 || '••••';
