import { autosaveInput, component, text } from '../../shared/manifest';
import { baseURL, library } from '../declaredProps';

/** Connects an account of the payment service to the app. */
export const StripeConnect = component(library, 'StripeConnect', {
  baseURL,
  connectedStripeAccount: autosaveInput(text()),
});
