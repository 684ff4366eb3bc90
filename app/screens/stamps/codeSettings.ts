import { back, editForm, routeRecord, screen } from '../../../authoring';
import { 認証コード } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';

export default screen('  認証コード設定', administratorPage, () => [
  titleBar('認証コード設定'),
  editForm(routeRecord(認証コード), {
    fields: { コード: { label: 'コード', required: true } },
    submit: '保存',
    next: back,
  }),
]);
