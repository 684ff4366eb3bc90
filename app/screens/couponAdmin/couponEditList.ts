import {
  all,
  askForPushPermission,
  image,
  label,
  list,
  navigate,
  not,
  screen,
  when,
} from '../../../authoring';
import { me, クーポン } from '../../schema';
import { titleBar } from '../shared/bars';
import { couponCard } from '../shared/couponCard';
import { couponKindTabs } from './couponKindTabs';
import { shopPicker } from '../shared/shopPicker';

export default screen(
  '  クーポン編集',
  { access: me.管理者, background: '@primary', onVisit: askForPushPermission },
  () => {
    const shop = shopPicker();
    const coupons = all(クーポン)
      .where(coupon => [coupon.通常クーポン, coupon.店舗情報.店舗名.is(shop.chosen.店舗名)])
      .sortedBy(coupon => coupon.初回DL, 'desc').paged;

    return [
      titleBar('クーポン作成/編集', { arrow: navigate('マイページ') }),
      couponKindTabs('編集'),
      shop,
      list(
        coupons,
        ({ 画像, タイトル }) =>
          couponCard({
            picture: image(画像, { height: 293, placeholder: 'couponEditPlaceholder' }),
            title: タイトル,
            expiry: label('このクーポン獲得から1ヶ月間有効', {
              color: '@secondary',
              fontSize: 10,
              fontWeight: '800',
            }),
          }),
        {
          gap: 13,
          tap: coupon => [
            when(coupon.初回DL, navigate('初回DLクーポン編集')),
            when(not(coupon.初回DL), navigate('クーポン編集確認')),
          ],
        },
      ),
    ];
  },
);
