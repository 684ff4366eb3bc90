import type { CardState } from './contract';
import { testCards, type TestCard } from './testCards';

/** Digits only. */
export interface TypedCard {
  readonly number: string;
  /** Month and year, each with two digits. */
  readonly expiry: string;
  readonly code: string;
}

interface ReadCard {
  readonly state: CardState;
  /** Nothing until all of it is typed. */
  readonly card: TestCard | null;
  readonly problem?: string;
}

/** What can be told of a card while it is typed. A number that isn't for tests is never taken. */
export function readTestCard({ number, expiry, code }: TypedCard, now = new Date()): ReadCard {
  const known = testCards[number];
  const month = Number(expiry.slice(0, 2));
  const year = 2000 + Number(expiry.slice(2));
  const problem =
    number.length === 16 && !known
      ? 'This shop takes no real cards yet: only test numbers such as 4242 4242 4242 4242.'
      : expiry.length === 4 && !(month >= 1 && month <= 12 && new Date(year, month) > now)
        ? 'This card has expired, or the date is wrong.'
        : undefined;
  const complete = known !== undefined && !problem && expiry.length === 4 && code.length >= 3;
  return {
    state: { brand: known?.brand ?? null, complete, last4: known ? number.slice(-4) : null },
    card: complete ? { token: known.token, expiryMonth: month, expiryYear: year } : null,
    ...(problem && { problem }),
  };
}
