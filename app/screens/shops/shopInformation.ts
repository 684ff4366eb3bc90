import {
  type Actions,
  type Content,
  label,
  line,
  openLink,
  row,
  screen,
  type Text,
  together,
  when,
} from '../../../authoring';
import { me } from '../../schema';
import { titleBar } from '../shared/bars';

const shop = me.利用店舗;

/** High enough for a finger, and blue where a tap leads somewhere. */
const cell = (text: Text, tap?: Actions) =>
  together(label(text, tap && { color: 'rgba(0, 79, 233, 1)' }), { padding: 12, tap });

const fact = (name: string, value: Content) =>
  row([together(label(name), { padding: 12, width: 80 }), value], { gap: 0, side: 4 });

const facts = [
  fact('店名', cell(shop.店舗名)),
  fact('住所', cell(shop.住所, openLink(shop.Googleマップリンク))),
  fact(
    '電話番号',
    when(
      shop.電話番号.isFilled,
      cell(shop.電話番号, openLink(['tel:+81', shop.電話番号.withoutLeadingZero])),
    ),
  ),
  fact('営業時間', cell(shop.営業時間)),
  fact('定休日', cell(shop.定休日)),
  fact('座席数', cell(shop.座席数)),
  fact('駐車場', cell(shop.駐車場)),
];

export default screen('店舗情報', () => [
  titleBar('店舗情報'),
  when(
    shop.isFilled,
    together(
      facts.flatMap((its, index) => (index ? [line({ backgroundColor: '#d1d0d0' }), its] : its)),
      { side: 0, gap: 0 },
    ),
  ),
]);
