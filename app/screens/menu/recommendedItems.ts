import { all, createForm, horizontalImageList, navigate, screen } from '../../../authoring';
import { メニュー } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { recommendedFields } from './formFields';
import { menuTabs } from './menuTabs';

const recommended = all(メニュー)
  .where(item => item.おすすめ)
  .sortedBy(item => item.表示順).live;

export default screen('おすすめメニュー設定', administratorPage, () => [
  titleBar('メニュー', { arrow: navigate('マイページ') }),
  menuTabs('おすすめ'),
  horizontalImageList(
    recommended,
    ({ 写真, 料理名, 価格 }) => ({
      image: 写真,
      bottomBarText: {
        bbTitle: 料理名,
        bbSubtitle: ['￥', 価格.withCommas],
        styles: { bbSubtitle: { color: '@text', fontWeight: '600' } },
      },
      clickActions: navigate('おすすめ編集❶', 'modal'),
    }),
    { bottomBarStyle: { bbBackground: true, bbShadow: true } },
  ),
  createForm(メニュー, {
    above: 24,
    fields: recommendedFields,
    hidden: { おすすめ: true },
    submit: 'おすすめメニューを追加する',
    submitLook: { backgroundColor: 'rgba(235, 4, 4, 1)' },
  }),
]);
