import { component, number, text } from '../../shared/manifest';
import { cardForm, library } from '../declaredProps';

/** Starts, shows, changes and ends a subscription to one price. */
export const StripeSubscription = component(library, 'StripeSubscription', {
  ...cardForm,
  priceId: text(),
  quantity: number(),
});
