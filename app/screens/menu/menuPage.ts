import { screen, section } from '../../../authoring';
import { titleBar } from '../shared/bars';
import { page } from '../shared/pages';
import { shopPicker } from '../shared/shopPicker';
import { tabBar } from '../shared/tabBar';
import { webPage } from '../shared/webPage';

export default screen('メニュー', page, () => {
  const shop = shopPicker();
  const { 店舗名, メニューリンク } = shop.chosen;

  return [
    titleBar('メニュー', { menu: 'dehaze' }),
    section(shop, { pinned: 'top', side: 0, backgroundColor: '@primary' }),
    webPage(メニューリンク, 店舗名, 'この店舗のメニューページはありません。'),
    tabBar('メニュー', { coupons: 'verification', menu: null }),
  ];
});
