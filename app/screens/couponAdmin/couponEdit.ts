import { back, button, editForm, remove, routeRecord, screen } from '../../../authoring';
import { クーポン } from '../../schema';
import { titleBar } from '../shared/bars';
import { required } from '../shared/fields';
import { administratorPage } from '../shared/pages';
import { announce } from './announce';

const coupon = routeRecord(クーポン);

export default screen('  クーポン編集確認', administratorPage, () => [
  titleBar('クーポン編集'),
  editForm(coupon, {
    fields: { タイトル: required('タイトル'), 画像: required('画像'), 有効期限: required('有効期限') },
    hidden: { 期限なし: false },
    submit: 'クーポン情報更新',
    next: [announce(coupon), back],
  }),
  // Well apart, since one tap deletes.
  button('クーポン削除', [remove(coupon), back], {
    above: 40,
    primaryColor: '@text',
    usable: coupon.isFilled,
  }),
]);
