import { all, navigate, screen, simpleList } from '../../../authoring';
import { お知らせ } from '../../schema';
import { titleBar } from '../shared/bars';
import { page } from '../shared/pages';
import { tabBar } from '../shared/tabBar';
import { noticeRow } from './noticeRow';

export default screen('お知らせ一覧', page, () => [
  titleBar('お知らせ', { menu: 'dehaze' }),
  simpleList(
    all(お知らせ).paged,
    notice => ({ ...noticeRow(notice, 1), onPress: navigate('お知らせ詳細') }),
    {
      above: 0,
    },
  ),
  tabBar('お知らせ', { coupons: 'verification', menu: null }),
]);
