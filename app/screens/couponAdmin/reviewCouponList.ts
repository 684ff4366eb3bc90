import { navigate, screen } from '../../../authoring';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { shopPicker } from '../shared/shopPicker';
import { counterCards } from './counterCards';
import { couponsOf } from './couponsOf';
import { reviewCouponTabs } from './reviewCouponTabs';

export default screen('SNS口コミクーポン編集', administratorPage, () => {
  const shop = shopPicker();
  const coupons = couponsOf(shop).where(coupon => coupon.SNS口コミ特典).paged;

  return [
    titleBar('口コミクーポン編集', { arrow: navigate('マイページ') }),
    reviewCouponTabs('編集'),
    shop,
    counterCards(coupons, () => navigate('SNS口コミクーポン編集2')),
  ];
});
