import couponConfirmation from './couponConfirmation';
import couponList from './couponList';
import exchangeConfirmation from './exchangeConfirmation';
import exchangeDone from './exchangeDone';
import firstDownloadConfirmation from './firstDownloadConfirmation';
import heldCouponConfirmation from './heldCouponConfirmation';
import pointExchange from './pointExchange';

export const coupons = [
  couponList,
  couponConfirmation,
  heldCouponConfirmation,
  firstDownloadConfirmation,
  pointExchange,
  exchangeConfirmation,
  exchangeDone,
];
