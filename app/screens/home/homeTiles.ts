import {
  type Actions,
  all,
  layers,
  list,
  navigate,
  not,
  openLink,
  type Test,
  when,
} from '../../../authoring';
import { me, ホーム画面 } from '../../schema';
import { signIn } from '../shared/gates';
import { isAllShops, isMyShop } from '../shared/shops';
import { type Tile, tilePicture } from './tilePicture';

export const tiles = all(ホーム画面)
  .where(tile => isMyShop(tile.店舗情報))
  .or(tile => isAllShops(tile.店舗情報))
  .where(tile => [not(tile.ポイントカード), not(tile.おみくじ)])
  .sortedBy(tile => tile.表示順).paged;

/** The tiles that lead on from the home pages, with room for five of them until they arrive. */
export const homeTiles = () => list(tiles, tileOfItsKind, { height: 752 });

/** The flags of a tile say where it leads. One without any opens its address. */
function tileOfItsKind(tile: Tile) {
  const kind = (flag: Test, name: string, tap: Actions) => when(flag, tilePicture(tile, name, tap));
  const toReviews = [signIn, navigate('口コミ店舗確認')];
  const toShop = [signIn, when(me.利用店舗.isEmpty, navigate('未登録フォーム')), navigate('店舗情報')];
  const ofNoKind = when(not(tile.公式サイト), kind(not(tile.ランキング), 'リンク', openLink(tile.URL)));
  return layers([
    // Of all others, none has an address.
    when(tile.URL.isFilled, ofNoKind),
    kind(tile.WEB予約, 'WEB予約', navigate('予約view2')),
    kind(tile.オンラインストア, 'オンラインストア', navigate('Parvona')),
    kind(tile.店舗情報タイル, '店舗情報', toShop),
    kind(tile.サブスクパスポート, 'サブスクパスポート', navigate('パスポート')),
    kind(tile.テイクアウトメニュー, 'テイクアウトメニュー', navigate('メニュー')),
    kind(tile.SNS口コミ特典, 'SNS口コミ特典', toReviews),
    kind(tile.Google口コミ, 'Google口コミ', toReviews),
    // A new salon has yet to say where it is.
    when(tile.URL.isFilled, kind(tile.公式サイト, '公式サイト', openLink(tile.URL))),
    kind(tile.ランキング, 'ランキング', openLink(tile.URL)),
  ]);
}
