import { navigate, routeRecord, screen } from '../../../authoring';
import { メニュー } from '../../schema';
import { titleBar } from '../shared/bars';
import { page } from '../shared/pages';
import { webPage } from '../shared/webPage';

const { 料理名, 予約リンク } = routeRecord(メニュー);

export default screen('スタッフview', page, () => [
  titleBar(料理名, { arrow: navigate('ホーム'), menu: 'dehaze' }),
  webPage(予約リンク, 料理名, 'このスタッフの予約ページはありません。'),
]);
