import { type Content, navigate, type RecordOf } from '../../../authoring';
import type { Salon } from '../../schema';
import { titleBar } from '../shared/bars';
import { webPage } from '../shared/webPage';

/** The shop's own booking page, which only leads on to the app's main pages. */
export const shopBooking = ({ 店舗名, メニューリンク }: RecordOf<Salon, '店舗情報'>): Content => [
  titleBar('予約', { arrow: navigate('ホーム'), menu: 'dehaze' }),
  webPage(メニューリンク, 店舗名, 'この店舗の予約ページはありません。'),
];
