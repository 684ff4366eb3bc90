import { all, askForPushPermission, navigate, openLink, screen, simpleList, when } from '../../../authoring';
import { お知らせ } from '../../schema';
import { titleBar } from '../shared/bars';
import { shopPicker } from '../shared/shopPicker';
import { isAllShops } from '../shared/shops';
import { tabBar } from '../shared/tabBar';
import { noticeRow } from './noticeRow';

export default screen('  お知らせ', { onVisit: askForPushPermission }, () => {
  const shop = shopPicker();
  const notices = all(お知らせ)
    .where(notice => notice.店舗情報.店舗名.is(shop.chosen.店舗名))
    .or(notice => isAllShops(notice.店舗情報))
    .sortedBy(notice => notice.created_at, 'desc').paged;

  return [
    titleBar('お知らせ', { arrow: navigate('ホーム'), menu: 'settings' }),
    shop,
    simpleList(notices, notice => ({
      ...noticeRow(notice, 2),
      onPress: [
        when(notice.リンク.isFilled, openLink(notice.リンク)),
        when(notice.リンク.isEmpty, navigate('お知らせ詳細')),
      ],
    })),
    tabBar('お知らせ', { menu: navigate('メニュー店舗確認', 'modal'), notices: null }),
  ];
});
