import { all, createForm, navigate, screen, simpleList } from '../../../authoring';
import { メニューカテゴリ } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { categoryFields } from './formFields';
import { menuTabs } from './menuTabs';

export default screen('メニューカテゴリ設定', administratorPage, () => [
  titleBar('メニュー', { arrow: navigate('マイページ') }),
  menuTabs('通常'),
  simpleList(all(メニューカテゴリ).sortedBy(category => category.表示順).paged, ({ カテゴリ名 }) => ({
    firstLine: { text: カテゴリ名 },
    rightSection: { icon: 'arrow-forward-ios' },
    onPress: navigate('メニューカテゴリ編集❶', 'modal'),
  })),
  createForm(メニューカテゴリ, {
    above: 24,
    fields: categoryFields,
    submit: 'メニューカテゴリを追加する',
  }),
]);
