import type { RecordOf } from '../../../authoring';
import type { Salon } from '../../schema';
import { tellEverybody } from '../shared/tellEverybody';

/** Tells all members of a coupon; a tap on the message opens their coupons. */
export const announce = (coupon: RecordOf<Salon, 'クーポン'>) =>
  tellEverybody('クーポン', coupon.タイトル, 'クーポン');
