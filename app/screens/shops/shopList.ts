import { label, list, navigate, screen, section } from '../../../authoring';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { realShops } from '../shared/shops';

export default screen('  店舗情報設定', administratorPage, () => [
  titleBar('店舗情報設定'),
  list(
    realShops.sortedBy(shop => shop.順位).paged,
    shop =>
      section(label(shop.店舗名, { fontSize: 16 }), {
        backgroundColor: '#ffffff',
        borderRadius: 4,
        shadow: true,
      }),
    { tap: () => navigate('店舗情報設定確認') },
  ),
]);
