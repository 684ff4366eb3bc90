import { navigate, type RecordOf } from '../../../authoring';
import type { Salon } from '../../schema';
import { webPage } from '../shared/webPage';

/** The shop's own booking page, which only leads on to the app's main pages. */
export const shopBooking = (shop: RecordOf<Salon, '店舗情報'>) =>
  webPage('予約', shop.メニューリンク, { arrow: navigate('ホーム'), menu: 'dehaze' });
