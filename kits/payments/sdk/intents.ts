/** What is to be confirmed with a card: a payment, or its use for later ones. */
export type IntentKind = 'payment_intent' | 'setup_intent';

export interface Intent {
  /** "open": it still needs a card that works. */
  readonly state: 'open' | 'processing' | 'succeeded';
  /** In the smallest unit of the currency. */
  readonly amount?: number | undefined;
  readonly paymentMethod?: string | undefined;
}

/** The card's bank wants to hear from its owner first. */
export interface Asks {
  readonly state: 'asks';
}

export type Answer =
  | {
      readonly ok: true;
      readonly intent: Intent;
      /** It was done before, perhaps with another card than this one. */
      readonly wasDone?: boolean;
    }
  | { readonly ok: false; readonly message: string };

export const failed = (message?: string): Answer => ({
  ok: false,
  message: message || 'An unknown error has ocurred.',
});

export interface Confirmation {
  readonly clientSecret: string;
  /** A card that the service knows. Without one, it is the card in the field. */
  readonly savedMethod: string | null;
  /** Where the receipt goes. */
  readonly email: string;
  /** For which later payments the card is kept. */
  readonly futureUse?: 'OnSession' | 'OffSession';
}
