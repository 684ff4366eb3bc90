import { all, createForm, navigate, screen, simpleList } from '../../../authoring';
import { メニューカテゴリ } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { categoryFields } from './formFields';
import { menuList, menuRow } from './menuRow';
import { menuTabs } from './menuTabs';

export default screen('メニューカテゴリ設定', administratorPage, () => [
  titleBar('メニュー', { arrow: navigate('マイページ') }),
  menuTabs('通常'),
  simpleList(
    all(メニューカテゴリ).sortedBy(category => category.表示順).paged,
    ({ カテゴリ名 }) => ({
      ...menuRow(カテゴリ名),
      onPress: navigate('メニューカテゴリ編集❶', 'modal'),
    }),
    menuList,
  ),
  createForm(メニューカテゴリ, {
    above: 24,
    fields: categoryFields,
    submit: 'メニューカテゴリを追加する',
  }),
]);
