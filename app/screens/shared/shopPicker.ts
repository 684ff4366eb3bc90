import { select } from '../../../authoring';
import { me } from '../../schema';
import { realShops } from './shops';

/** Lets people choose a shop. At first it is the member's own. */
export const shopPicker = () =>
  select(realShops, { shows: '店舗名', preset: me.利用店舗, accessibleName: '店舗' });
