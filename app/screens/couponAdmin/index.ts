import couponEditList from './couponEditList';

export const couponAdmin = [couponEditList];
