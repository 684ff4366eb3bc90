import {
  allOrNothing,
  back,
  button,
  create,
  image,
  label,
  line,
  navigate,
  routeRecord,
  row,
  screen,
  today,
  update,
  when,
} from '../../../authoring';
import { me, クーポン, ゲットクーポン } from '../../schema';
import { card, popUp } from '../shared/popUp';

const coupon = routeRecord(クーポン);

const isAffordable = me.ポイント数.isAtLeast(coupon.消費ポイント);

const exchange = when(isAffordable, [
  allOrNothing([
    update(me, { ポイント数: me.ポイント数.minus(coupon.消費ポイント) }),
    create(ゲットクーポン, {
      クーポン名: coupon.タイトル,
      有効期限: today.plusDays(30),
      画像: coupon.画像,
      User: me,
      クーポンID: coupon.id,
      店舗情報: coupon.店舗情報,
    }),
  ]),
  navigate('クーポンに交換しました'),
]);

export default screen('このクーポンに交換しますか？', popUp, () =>
  card([
    label('このクーポンに交換しますか？', { headingLevel: 1, fontSize: 20, fontWeight: '700' }),
    when(coupon.画像.isFilled, image(coupon.画像, { fit: 'contain', borderRadius: 8 })),
    label(coupon.タイトル, { fontSize: 16, fontWeight: 600 }),
    line(),
    label(
      '※クーポンの有効期限は交換から30日間です。\n※クーポンに交換したポイントは再度ポイントに戻すことはできません。',
      { fontSize: 12, color: 'rgba(116, 116, 116, 1)' },
    ),
    row([
      button('キャンセル', back, { type: 'outlined' }),
      when(coupon.消費ポイント.isFilled, button('交換する', exchange, { usable: isAffordable })),
    ]),
  ]),
);
