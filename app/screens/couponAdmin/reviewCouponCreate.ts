import { createForm, navigate, screen } from '../../../authoring';
import { クーポン } from '../../schema';
import { titleBar } from '../shared/bars';
import { optional, required, shopField } from '../shared/fields';
import { administratorPage } from '../shared/pages';
import { reviewCouponTabs } from './reviewCouponTabs';

export default screen('SNS口コミクーポン設定', administratorPage, () => [
  titleBar('口コミクーポン作成/編集', { arrow: navigate('マイページ') }),
  reviewCouponTabs('作成'),
  createForm(クーポン, {
    fields: {
      店舗情報: shopField(),
      条件: { ...required('条件'), placeholder: 'SNS投稿で' },
      タイトル: { ...required('タイトル'), placeholder: '大人気トッピング　半熟とろとろ味玉' },
      画像: optional('画像'),
    },
    hidden: { 期限なし: true, 通常クーポン: false, SNS口コミ特典: true },
    submit: 'クーポン発行',
    next: navigate('クーポン'),
  }),
]);
