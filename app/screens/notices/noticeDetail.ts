import { askForPushPermission, image, label, routeRecord, screen, when } from '../../../authoring';
import { お知らせ } from '../../schema';
import { titleBar } from '../shared/bars';

const notice = routeRecord(お知らせ);

export default screen('お知らせ詳細', { onVisit: askForPushPermission }, () => [
  titleBar(notice.タイトル),
  image(notice.画像, { height: 261, fit: 'contain', borderRadius: 10 }),
  label(notice.タイトル, { above: 18, fontSize: 20, fontWeight: '700' }),
  label(notice.詳細, { above: 15, fontWeight: '700' }),
  when(notice.isEmpty, label('このお知らせは終了しました。')),
]);
