import { required } from '../shared/fields';
import { realShops } from '../shared/shops';

/** The field of a new coupon that says to which shop it belongs. */
export const shopField = {
  ...required('店舗情報'),
  placeholder: 'Select 店舗情報...',
  choices: realShops,
  shows: '店舗名',
} as const;
