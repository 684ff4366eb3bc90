import { label, type Text } from '../../../authoring';

/** Until when a coupon is valid. */
export const expiry = (date: Text) => label(date, { color: 'red' });
