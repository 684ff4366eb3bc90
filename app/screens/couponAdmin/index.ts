import bonusCouponEdit from './bonusCouponEdit';
import bonusCouponList from './bonusCouponList';
import couponCreate from './couponCreate';
import couponEdit from './couponEdit';
import couponEditList from './couponEditList';
import firstDownloadEdit from './firstDownloadEdit';
import firstDownloadSettings from './firstDownloadSettings';
import noCouponChosen from './noCouponChosen';
import reviewCouponCreate from './reviewCouponCreate';
import reviewCouponEdit from './reviewCouponEdit';
import reviewCouponList from './reviewCouponList';
import useCounts from './useCounts';

export const couponAdmin = [
  firstDownloadSettings,
  firstDownloadEdit,
  couponCreate,
  couponEditList,
  couponEdit,
  bonusCouponList,
  bonusCouponEdit,
  reviewCouponCreate,
  reviewCouponList,
  reviewCouponEdit,
  useCounts,
  noCouponChosen,
];
