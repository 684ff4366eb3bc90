import couponList from './couponList';

export const coupons = [couponList];
