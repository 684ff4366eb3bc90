import { editForm, navigate, routeRecord, screen } from '../../../authoring';
import { クーポン } from '../../schema';
import { titleBar } from '../shared/bars';
import { required } from '../shared/fields';
import { administratorPage } from '../shared/pages';
import { announce } from './announce';

const coupon = routeRecord(クーポン);

export default screen('初回DLクーポン編集', administratorPage, () => [
  titleBar('初回DLクーポン編集'),
  editForm(coupon, {
    fields: { タイトル: required('タイトル'), 画像: required('画像') },
    submit: 'クーポン情報更新',
    next: [announce(coupon), navigate('クーポン')],
  }),
]);
