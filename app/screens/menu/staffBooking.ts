import { navigate, routeRecord, screen } from '../../../authoring';
import { メニュー } from '../../schema';
import { page } from '../shared/pages';
import { webPage } from '../shared/webPage';

const person = routeRecord(メニュー);

export default screen('スタッフview', page, () =>
  webPage(person.料理名, person.予約リンク, { arrow: navigate('ホーム'), menu: 'dehaze' }),
);
