import {
  type Actions,
  all,
  type Content,
  type FlagValue,
  layers,
  list,
  navigate,
  not,
  openLink,
  when,
} from '../../../authoring';
import { ホーム画面 } from '../../schema';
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
  const picture = (name: string, tap: Actions) => tilePicture(tile, name, tap);
  const toReviews = [signIn, navigate('口コミ店舗確認')];
  const kinds: readonly (readonly [FlagValue, Content])[] = [
    [tile.WEB予約, picture('WEB予約', navigate('予約view2'))],
    [tile.オンラインストア, picture('オンラインストア', navigate('Parvona'))],
    [tile.店舗情報タイル, picture('店舗情報', navigate('店舗情報'))],
    [tile.サブスクパスポート, picture('サブスクパスポート', navigate('パスポート'))],
    [tile.テイクアウトメニュー, picture('テイクアウトメニュー', navigate('メニュー'))],
    [tile.SNS口コミ特典, picture('SNS口コミ特典', toReviews)],
    [tile.Google口コミ, picture('Google口コミ', toReviews)],
    // A new salon has yet to say where it is.
    [tile.公式サイト, when(tile.URL.isFilled, picture('公式サイト', openLink(tile.URL)))],
    [tile.ランキング, picture('ランキング', openLink(tile.URL))],
  ];
  return layers([
    kinds.map(([flag, content]) => when(flag, content)),
    // The most frequent kinds come first: what they rule out isn't drawn.
    kinds.reduceRight<Content>(
      (content, [flag]) => when(not(flag), content),
      picture('リンク', openLink(tile.URL)),
    ),
  ]);
}
