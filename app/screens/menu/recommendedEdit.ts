import { button, editForm, navigate, routeRecord, screen } from '../../../authoring';
import { メニュー } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { recommendedFields } from './formFields';

export default screen('おすすめ編集❷', administratorPage, () => [
  titleBar('編集'),
  editForm(routeRecord(メニュー), {
    fields: recommendedFields,
    submit: '保存',
    next: navigate('おすすめメニュー設定'),
  }),
  button('削除', navigate('メニュー削除', 'modal'), { above: 24 }),
]);
