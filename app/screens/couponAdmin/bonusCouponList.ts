import { image, label, list, navigate, screen, section } from '../../../authoring';
import { titleBar } from '../shared/bars';
import { couponCard } from '../shared/couponCard';
import { administratorPage } from '../shared/pages';
import { shopPicker } from '../shared/shopPicker';
import { couponsOf } from './couponsOf';

export default screen('Stamp Bonus Coupon Settings', administratorPage, () => {
  const shop = shopPicker();
  const coupons = couponsOf(shop)
    .where(coupon => coupon.ポイント特典)
    .sortedBy(coupon => coupon.消費ポイント).paged.live;

  return [
    titleBar('スタンプ特典クーポン設定', { arrow: navigate('マイページ') }),
    shop,
    list(
      coupons,
      ({ 画像, タイトル, 消費ポイント }) => [
        section(
          label([消費ポイント.withCommas, 'Points特典'], {
            color: '@background',
            fontSize: 16,
            fontWeight: 500,
            textAlignment: 'center',
          }),
          { width: 286, backgroundColor: '@text', borderRadius: 27 },
        ),
        couponCard({
          request: null,
          picture: image(画像, { height: 293, placeholder: 'bonusPlaceholder' }),
          title: タイトル,
        }),
      ],
      { gap: 30, tap: () => navigate('スタンプ特典クーポン編集') },
    ),
  ];
});
