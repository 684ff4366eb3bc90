import { label, type Text } from '../../../authoring';

/** Until when a coupon counts. */
export const expiry = (date: Text) => [
  label('有効期限', { color: '#8e8d8d', fontSize: 12 }),
  label(date, { color: 'red' }),
];
