/** What a card form is at. It is one thing at a time. */
export type StripeComponentStatus =
  { readonly type: 'IDLE' | 'LOADING' } | { readonly type: 'ERROR' | 'SUCCESS'; readonly message: string };

export const INCOMPLETE_CARD = 'The cards details are incomplete. Fill all the fields before trying again.';
