import { one, routeRecord } from '../../../authoring';
import { メニュー } from '../../schema';

/** The record with which a card was opened. Its id finds it, since others can bear the same name. */
export const tappedItem = one(メニュー).where(({ id }) => id.is(routeRecord(メニュー).id));
