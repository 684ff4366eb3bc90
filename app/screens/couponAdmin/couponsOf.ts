import { all } from '../../../authoring';
import { クーポン } from '../../schema';
import type { shopPicker } from '../shared/shopPicker';

/** The coupons of the shop that is chosen; while none is, those of all shops. */
export const couponsOf = (shop: ReturnType<typeof shopPicker>) =>
  all(クーポン).where(coupon => coupon.店舗情報.店舗名.is(shop.chosen.店舗名));
