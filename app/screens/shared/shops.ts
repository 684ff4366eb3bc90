import { all, type RecordOf } from '../../../authoring';
import { me, type Salon, 店舗情報 } from '../../schema';

type Shop = RecordOf<Salon, '店舗情報'>;

/** The record that stands for all shops bears this name. */
const ALL_SHOPS = '全店舗';

/** Shops count as the same when their names are. */
export const isMyShop = (shop: Shop) => shop.店舗名.is(me.利用店舗.店舗名);
export const isAllShops = (shop: Shop) => shop.店舗名.is(ALL_SHOPS);

/** Those that a person can choose from. */
export const realShops = all(店舗情報).where(shop => shop.店舗名.isNot(ALL_SHOPS));
