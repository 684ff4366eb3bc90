import { routeRecord, screen } from '../../../authoring';
import { ホーム画面 } from '../../schema';
import { page } from '../shared/pages';
import { shopBooking } from './shopBooking';

export default screen('予約view2', page, () => shopBooking(routeRecord(ホーム画面).店舗情報));
