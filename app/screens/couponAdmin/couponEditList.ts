import { navigate, not, screen, when } from '../../../authoring';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { shopPicker } from '../shared/shopPicker';
import { counterCards } from './counterCards';
import { couponKindTabs } from './couponKindTabs';
import { couponsOf } from './couponsOf';

export default screen('  クーポン編集', administratorPage, () => {
  const shop = shopPicker();
  const coupons = couponsOf(shop)
    .where(coupon => coupon.通常クーポン)
    .sortedBy(coupon => coupon.初回DL, 'desc').paged;

  return [
    titleBar('クーポン作成/編集', { arrow: navigate('マイページ') }),
    couponKindTabs('編集'),
    shop,
    counterCards(coupons, ({ 初回DL }) => [
      when(初回DL, navigate('初回DLクーポン編集')),
      when(not(初回DL), navigate('クーポン編集確認')),
    ]),
  ];
});
