import { label, type Text } from '../../../authoring';
import { red } from '../shared/red';

/** Until when a coupon is valid. */
export const expiry = (date: Text) => label(date, { color: red });
