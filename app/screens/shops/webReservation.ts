import { back, button, list, navigate, one, row, screen } from '../../../authoring';
import { 店舗情報 } from '../../schema';
import { card, popUp } from '../shared/popUp';
import { shopPicker } from '../shared/shopPicker';

export default screen('web予約', popUp, () => {
  const shop = shopPicker();
  const chosenShop = one(店舗情報).where(({ 店舗名 }) => 店舗名.is(shop.chosen.店舗名));

  return card([
    shop,
    row([
      button('キャンセル', back, { type: 'outlined' }),
      list(chosenShop, () => button('Web予約', navigate('予約view'))),
    ]),
  ]);
});
