import { routeRecord, screen } from '../../../authoring';
import { 店舗情報 } from '../../schema';
import { page } from '../shared/pages';
import { shopBooking } from './shopBooking';

export default screen('予約view', page, () => shopBooking(routeRecord(店舗情報)));
