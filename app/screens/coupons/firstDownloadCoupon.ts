import { one } from '../../../authoring';
import { クーポン } from '../../schema';
import { isMyShop } from '../shared/shops';

/** What the member's shop gives to new members. Not every shop has it. */
export const firstDownloadCoupon = one(クーポン).where(coupon => [coupon.初回DL, isMyShop(coupon.店舗情報)]);
