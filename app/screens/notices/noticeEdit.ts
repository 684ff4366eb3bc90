import { back, button, editForm, remove, routeRecord, screen } from '../../../authoring';
import { お知らせ } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { tellEverybody } from '../shared/tellEverybody';
import { noticeFields } from './noticeFields';

const notice = routeRecord(お知らせ);

export default screen('  お知らせ編集確認', administratorPage, () => [
  titleBar('お知らせ編集'),
  editForm(notice, {
    fields: { ...noticeFields, 画像: { label: '画像（もしあれば）' } },
    submit: 'お知らせ情報更新',
    next: [tellEverybody('お知らせ', notice.タイトル, 'お知らせ'), back],
  }),
  button('お知らせ削除', [remove(notice), back], { primaryColor: '@text', above: 34 }),
]);
