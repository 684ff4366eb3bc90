import { type Actions, image, label, list, type RecordOf, type Records } from '../../../authoring';
import type { Salon } from '../../schema';
import { couponCard } from '../shared/couponCard';

/** Coupons as members show them at the counter. A tap leads to where one is edited. */
export const counterCards = (
  coupons: Records<Salon, 'クーポン'>,
  edit: (coupon: RecordOf<Salon, 'クーポン'>) => Actions,
) =>
  list(
    coupons,
    ({ 画像, タイトル }) =>
      couponCard({
        picture: image(画像, { height: 293, placeholder: 'couponEditPlaceholder' }),
        title: タイトル,
        expiry: label('このクーポン獲得から1ヶ月間有効', {
          color: '@secondary',
          fontSize: 10,
          fontWeight: '800',
        }),
      }),
    { gap: 13, tap: edit },
  );
