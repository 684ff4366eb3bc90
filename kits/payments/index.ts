/** All of them share most of their code, which the browser loads with the first that is drawn. */
export { Stripe } from './Stripe/Stripe';
export { StripeConnect } from './StripeConnect/StripeConnect';
export { StripeMarketplace } from './StripeMarketplace/StripeMarketplace';
export { StripeSubscription } from './StripeSubscription/StripeSubscription';
