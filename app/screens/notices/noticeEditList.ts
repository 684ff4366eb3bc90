import { all, navigate, screen, simpleList } from '../../../authoring';
import { お知らせ, 店舗情報 } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { shopPicker } from '../shared/shopPicker';
import { noticeRow } from './noticeRow';
import { noticeTabs } from './noticeTabs';

export default screen('お知らせ編集', administratorPage, () => {
  const shop = shopPicker({ choices: all(店舗情報).sortedBy(({ 順位 }) => 順位) });
  const newest = all(お知らせ)
    .where(notice => notice.店舗情報.店舗名.is(shop.chosen.店舗名))
    .sortedBy(notice => notice.created_at, 'desc')
    .first(4);

  return [
    titleBar('お知らせ作成/編集', { arrow: navigate('マイページ') }),
    noticeTabs('編集'),
    shop,
    simpleList(newest, notice => ({ ...noticeRow(notice, 2), onPress: navigate('お知らせ編集確認') })),
  ];
});
