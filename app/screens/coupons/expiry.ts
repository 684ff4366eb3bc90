import { label, type Text } from '../../../authoring';

/** Until when a coupon counts. */
export const expiry = (date: Text) => label(date, { color: 'red' });
