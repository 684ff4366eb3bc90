import { back, button, navigate, type RecordReference, remove } from '../../../authoring';
import type { Salon } from '../../schema';
import { messageCard } from '../shared/popUp';

/** Asks once more before the record is deleted. What showed it is left for the list of the categories. */
export const deleteQuestion = (record: RecordReference<Salon, 'メニュー' | 'メニューカテゴリ'>) =>
  messageCard(
    '削除しますか？',
    [
      button('OK', [remove(record), navigate('メニューカテゴリ設定')]),
      button('戻る', back, { primaryColor: '#f5f2ec', contrastColor: '@text' }),
    ],
    { rounded: true },
  );
