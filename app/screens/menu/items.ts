import { createForm, navigate, routeRecord, screen, simpleList } from '../../../authoring';
import { me, メニュー, メニューカテゴリ } from '../../schema';
import { titleBar } from '../shared/bars';
import { itemFields } from './formFields';
import { menuList, menuRow } from './menuRow';

const category = routeRecord(メニューカテゴリ);

export default screen('メニュー設定', { background: '@primary', access: me.管理者 }, () => [
  titleBar(category.カテゴリ名, { arrow: navigate('メニューカテゴリ設定') }),
  simpleList(
    category.メニューs.paged,
    ({ 料理名, 写真 }) => ({
      ...menuRow(料理名),
      leftSection: { type: 'image', image: 写真 },
      onPress: navigate('メニュー編集', 'modal'),
    }),
    menuList,
  ),
  createForm(メニュー, {
    above: 24,
    fields: itemFields,
    hidden: { メニューカテゴリ: category },
    submit: 'メニューを追加する',
  }),
]);
