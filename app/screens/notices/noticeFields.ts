import { all } from '../../../authoring';
import { 店舗情報 } from '../../schema';
import { required, shopField } from '../shared/fields';

/** What administrators say in a notice. It can also be for all shops. */
export const noticeFields = {
  店舗情報: shopField(all(店舗情報)),
  画像: required('画像'),
  タイトル: required('タイトル'),
  詳細: { label: '詳細', required: true, multiline: true },
  リンク: { label: 'リンク' },
  トップに表示: { label: 'トップ画面に表示' },
} as const;
