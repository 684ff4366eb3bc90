import { back, button, label, screen, update, when } from '../../../authoring';
import { me } from '../../schema';
import { closableCard, popUp } from '../shared/popUp';
import { shopPicker } from '../shared/shopPicker';
import { realShops } from '../shared/shops';

export default screen('利用店舗', popUp, () => {
  const shop = shopPicker({
    choices: realShops.sortedBy(({ created_at }) => created_at),
    placeholder: '利用店舗を選択　',
  });
  return closableCard(
    [
      label('利用店舗を選択', { fontSize: 16, color: 'rgba(0, 0, 0, 1)', tap: back }),
      shop,
      button('OK', [when(shop.chosen.isFilled, update(me, { 利用店舗: shop.chosen })), back]),
    ],
    { rounded: true, iconSize: 40 },
  );
});
