import { createForm, created, navigate, screen } from '../../../authoring';
import { クーポン } from '../../schema';
import { titleBar } from '../shared/bars';
import { optional, required, shopField } from '../shared/fields';
import { administratorPage } from '../shared/pages';
import { announce } from './announce';
import { couponKindTabs } from './couponKindTabs';

export default screen('  クーポン作成', administratorPage, () => [
  titleBar('クーポン作成/編集', { arrow: navigate('マイページ') }),
  couponKindTabs('通常'),
  createForm(クーポン, {
    fields: {
      店舗情報: shopField(),
      タイトル: required('タイトル'),
      画像: required('画像'),
      有効期限: { ...optional('有効期限'), ifEmpty: { 期限なし: true } },
    },
    hidden: { 通常クーポン: true },
    submit: 'クーポン発行',
    next: [announce(created(クーポン)), navigate('クーポン')],
  }),
]);
