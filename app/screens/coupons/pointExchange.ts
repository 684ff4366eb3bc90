import {
  all,
  button,
  image,
  label,
  layers,
  line,
  list,
  navigate,
  type RecordOf,
  row,
  screen,
  section,
  together,
  when,
} from '../../../authoring';
import { me, type Salon, クーポン } from '../../schema';
import { titleBar } from '../shared/bars';
import { page } from '../shared/pages';
import { shopPicker } from '../shared/shopPicker';

const centred = { textAlignment: 'center' } as const;
const figure = { ...centred, above: 0, fontSize: 36, fontWeight: '700' } as const;

const points = layers([
  // Keeps the room: what stands below must not move when the number comes.
  together([label('', centred), label('', figure)]),
  when(
    me.ポイント数.isFilled,
    together([label('保有Point', centred), label([me.ポイント数.withCommas, ' Points'], figure)]),
  ),
]);

const exchangeRow = ({ 画像, タイトル, 消費ポイント }: RecordOf<Salon, 'クーポン'>) =>
  section(
    row(
      [
        image(画像, { width: 88, height: 88, placeholder: 'couponPlaceholder', borderRadius: 4 }),
        together([
          label(タイトル, { fontSize: 16, fontWeight: 600 }),
          when(
            消費ポイント.isFilled,
            button('交換する', navigate('このクーポンに交換しますか？', 'floatUp'), {
              accessibleName: ['交換する: ', タイトル],
              width: 120,
              align: 'right',
              usable: me.ポイント数.isAtLeast(消費ポイント),
            }),
          ),
        ]),
      ],
      { gap: 12 },
    ),
    { backgroundColor: '#ffffff', shadow: true, borderRadius: 8, padding: 12 },
  );

export default screen('クーポンに交換', page, () => {
  const shop = shopPicker();
  const coupons = all(クーポン)
    .where(coupon => [coupon.ポイント特典, coupon.店舗情報.店舗名.is(shop.chosen.店舗名)])
    .sortedBy(coupon => coupon.消費ポイント).paged;

  return [
    titleBar('クーポンに交換', { cross: navigate('ホーム', 'floatDown') }),
    points,
    button('利用可能なクーポン', navigate('クーポン', 'floatUp'), { type: 'outlined' }),
    line(),
    shop,
    list(coupons, exchangeRow, { gap: 16 }),
  ];
});
