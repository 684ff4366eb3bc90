import { back, button, navigate, openLink, row, screen, update } from '../../../authoring';
import { me } from '../../schema';
import { card, popUp } from '../shared/popUp';
import { shopPicker } from '../shared/shopPicker';

export default screen('口コミ店舗確認', popUp, () => {
  const shop = shopPicker({ preset: null });
  const writeReview = [
    update(me, { 口コミ完了: true }),
    openLink(shop.chosen.口コミリンク, { inSystemBrowser: true }),
    navigate('クーポン'),
  ];
  return card([shop, row([button('キャンセル', back, { type: 'outlined' }), button('GO', writeReview)])]);
});
