import { all, select } from '../../../authoring';
import { me, 店舗情報 } from '../../schema';

/** A choice among the shops, without the record that stands for all of them; at first the member's own. */
export const shopPicker = () =>
  select(
    all(店舗情報).where(shop => shop.店舗名.isNot('全店舗')),
    { shows: '店舗名', preset: me.利用店舗, accessibleName: '店舗' },
  );
