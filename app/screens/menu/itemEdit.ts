import { back, button, editForm, navigate, routeRecord, screen } from '../../../authoring';
import { メニュー } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { itemFields } from './formFields';

export default screen('メニュー編集', administratorPage, () => [
  titleBar('編集'),
  editForm(routeRecord(メニュー), { fields: itemFields, submit: '保存', next: back }),
  button('削除', navigate('メニュー削除', 'modal'), { above: 24 }),
]);
