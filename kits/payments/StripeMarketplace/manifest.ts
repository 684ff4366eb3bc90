import { component, number, text } from '../../shared/manifest';
import { charge, library } from '../declaredProps';

/** Charges an amount for somebody else's account, and keeps a fee of it. */
export const StripeMarketplace = component(library, 'StripeMarketplace', {
  ...charge,
  connectedStripeAccountId: text(),
  /** In the smallest unit of the currency. */
  platformFee: number(),
});
