import { all, createForm, created, navigate, screen, when } from '../../../authoring';
import { クーポン } from '../../schema';
import { titleBar } from '../shared/bars';
import { required, shopField } from '../shared/fields';
import { administratorPage } from '../shared/pages';
import { shopPicker } from '../shared/shopPicker';
import { announce } from './announce';
import { counterCards } from './counterCards';
import { couponKindTabs } from './couponKindTabs';
import { couponsOf } from './couponsOf';

const isTheOnlyOne = all(クーポン)
  .where(coupon => coupon.初回DL)
  .count.is(1);

export default screen('初回DLクーポン設定', administratorPage, () => {
  const shop = shopPicker();
  const coupons = couponsOf(shop).where(coupon => coupon.初回DL).paged;

  return [
    titleBar('初回DLクーポン設定', { arrow: navigate('マイページ') }),
    couponKindTabs('初回DL'),
    shop,
    when(
      isTheOnlyOne,
      counterCards(coupons, () => navigate('初回DLクーポン編集')),
    ),
    createForm(クーポン, {
      above: 24,
      fields: { 店舗情報: shopField(), タイトル: required('タイトル'), 画像: required('画像') },
      hidden: { 初回DL: true, 通常クーポン: true, 期限なし: true },
      submit: 'CREATE クーポン',
      next: [announce(created(クーポン)), navigate('クーポン')],
    }),
  ];
});
