import { component } from '../../shared/manifest';
import { charge, library } from '../declaredProps';

/** Charges an amount once. */
export const Stripe = component(library, 'Stripe', charge);
