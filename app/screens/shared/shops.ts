import { all, type RecordOf } from '../../../authoring';
import { me, type Salon, 店舗情報 } from '../../schema';

type Shop = RecordOf<Salon, '店舗情報'>;

/** The name of the record that stands for all shops. */
const ALL_SHOPS = '全店舗';

/** Shops are compared by their names. */
export const isMyShop = (shop: Shop) => shop.店舗名.is(me.利用店舗.店舗名);
export const isAllShops = (shop: Shop) => shop.店舗名.is(ALL_SHOPS);

/** The shops that people can choose from. */
export const realShops = all(店舗情報).where(shop => shop.店舗名.isNot(ALL_SHOPS));
