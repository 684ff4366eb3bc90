import { label, screen, section, webView, when } from '../../../authoring';
import { titleBar } from '../shared/bars';
import { page } from '../shared/pages';
import { shopPicker } from '../shared/shopPicker';
import { tabBar } from '../shared/tabBar';

export default screen('メニュー', page, () => {
  const shop = shopPicker();
  const { 店舗名, メニューリンク } = shop.chosen;

  return [
    titleBar('メニュー', { menu: 'dehaze' }),
    section(shop, { pinned: 'top', side: 0, backgroundColor: '@primary' }),
    when(
      店舗名.isFilled,
      when(
        メニューリンク.isEmpty,
        label('この店舗のメニューページはありません。', { above: 40, textAlignment: 'center' }),
      ),
    ),
    webView(メニューリンク),
    tabBar('メニュー', { coupons: 'verification', menu: null }),
  ];
});
