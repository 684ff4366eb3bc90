import { back, button, openLink, row, screen, when } from '../../../authoring';
import { card, popUp } from '../shared/popUp';
import { shopPicker } from '../shared/shopPicker';
import { realShops } from '../shared/shops';

export default screen('メニュー店舗確認', popUp, () => {
  const shop = shopPicker({ choices: realShops.where(({ メニューあり }) => メニューあり) });
  const { メニューあり, メニューリンク } = shop.chosen;

  return card([
    shop,
    row([
      button('キャンセル', back, { type: 'outlined' }),
      // A member's own shop is chosen at first, even if it isn't among those with a menu page.
      when(メニューあり, button('メニューを見る', openLink(メニューリンク))),
    ]),
  ]);
});
