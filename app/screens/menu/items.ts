import { createForm, navigate, routeRecord, screen, simpleList } from '../../../authoring';
import { me, メニュー, メニューカテゴリ } from '../../schema';
import { titleBar } from '../shared/bars';
import { itemFields } from './formFields';

const category = routeRecord(メニューカテゴリ);

export default screen('メニュー設定', { background: '@primary', access: me.管理者 }, () => [
  titleBar(category.カテゴリ名, { arrow: navigate('メニューカテゴリ設定') }),
  simpleList(category.メニューs.paged, ({ 料理名, 写真 }) => ({
    firstLine: { text: 料理名 },
    leftSection: { type: 'image', image: 写真 },
    rightSection: { icon: 'arrow-forward-ios' },
    onPress: navigate('メニュー編集', 'modal'),
  })),
  createForm(メニュー, {
    above: 24,
    fields: itemFields,
    hidden: { メニューカテゴリ: category },
    submit: 'メニューを追加する',
  }),
]);
