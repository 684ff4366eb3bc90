import { back, button, navigate, row, screen, when } from '../../../authoring';
import { card, popUp } from '../shared/popUp';
import { shopPicker } from '../shared/shopPicker';
import { realShops } from '../shared/shops';

export default screen('web予約', popUp, () => {
  const shop = shopPicker();
  const toBooking = navigate('予約view', { with: shop.chosen });

  return card([
    shop,
    row([
      button('キャンセル', back, { type: 'outlined' }),
      when(realShops.include(shop.chosen), button('Web予約', toBooking)),
    ]),
  ]);
});
