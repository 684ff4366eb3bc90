/** What the stand-in tells of a card, and all that it keeps of it. */
export interface TestCard {
  /** The service's name for the card. */
  readonly token: string;
  readonly expiryMonth: number;
  readonly expiryYear: number;
}

interface Known {
  readonly token: string;
  readonly brand: string;
}

/** The numbers that the payment service has published for tests. No real card has one of these. */
export const testCards: Readonly<Record<string, Known>> = {
  '4242424242424242': { token: 'pm_card_visa', brand: 'visa' },
  '5555555555554444': { token: 'pm_card_mastercard', brand: 'mastercard' },
  '3566002020360505': { token: 'pm_card_jcb', brand: 'jcb' },
  /** Its bank refuses every payment. */
  '4000000000000002': { token: 'pm_card_chargeDeclined', brand: 'visa' },
  /** Its bank asks the owner to confirm each payment. */
  '4000002760003184': { token: 'pm_card_authenticationRequired', brand: 'visa' },
};
