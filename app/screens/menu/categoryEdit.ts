import { button, editForm, navigate, routeRecord, screen } from '../../../authoring';
import { メニューカテゴリ } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { categoryFields } from './formFields';

export default screen('メニューカテゴリ編集❷', administratorPage, () => [
  titleBar('編集', { arrow: navigate('メニューカテゴリ設定') }),
  editForm(routeRecord(メニューカテゴリ), {
    fields: categoryFields,
    submit: '保存',
    next: navigate('メニューカテゴリ設定'),
  }),
  button('削除', navigate('メニューカテゴリ削除', 'modal'), { above: 24 }),
]);
