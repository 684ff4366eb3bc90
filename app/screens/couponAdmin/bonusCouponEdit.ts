import { back, editForm, routeRecord, screen } from '../../../authoring';
import { クーポン } from '../../schema';
import { titleBar } from '../shared/bars';
import { required } from '../shared/fields';
import { administratorPage } from '../shared/pages';

export default screen('スタンプ特典クーポン編集', administratorPage, () => [
  titleBar('クーポン編集'),
  editForm(routeRecord(クーポン), {
    fields: { タイトル: required('タイトル'), 画像: required('画像') },
    hidden: { 期限なし: true },
    submit: 'クーポン情報更新',
    next: back,
  }),
]);
