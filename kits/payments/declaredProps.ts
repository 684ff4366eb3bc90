import { action, appWide, boolean, color, group, number, text } from '../shared/manifest';

export const library = '@tavren/stripe-kit';

/** The address of the payment back-end. */
export const baseURL = appWide(text());

/** What every card form is told. */
export const cardForm = {
  baseURL,
  /** While it is on, payments are made with the service's test keys, and the back-end gets the private one. */
  testMode: group({ enabled: boolean(), testModePublishableKey: text(), testModePrivateKey: text() }),
  receiptInfo: group({ receiptEmail: text() }),
  submitButton: group({
    submitButtonLabel: text(),
    backgroundColor: color(),
    color: color(),
    /** What the app does after a payment. */
    onSuccess: action(),
  }),
};

/** What a form is told that charges an amount once. */
export const charge = {
  ...cardForm,
  /** In the smallest unit of the currency. */
  amount: number(),
  currency: text(),
  chargeDescription: group({ chargeDescriptionText: text() }),
};
