/*
 * Defines the demo shops and adds them as records with links to their demo pages. The key of a
 * shop is both the last part of those links and the way other seeds refer to it. The demo pages
 * read these details directly, not the stored records, so a change made in the app does not reach
 * them.
 */
import { addAllShops } from '../newSalon/basics';
import type { Seeds, Values } from '../newSalon/seeds';

export type Shops = ReturnType<typeof addShops>;

/** The shops by the names that stand in their pages' addresses. */
export const shopDetails = {
  aoyama: {
    店舗名: 'Ostrel 青山',
    順位: 1,
    'スタンプ画像/ホーム': 'shop-aoyama',
    住所: '東京都港区南青山0-0-1 アオヤマコート3F',
    電話番号: '03-0000-0001',
    営業時間: '平日 10:00〜21:00\n土日祝 10:00〜19:00',
    定休日: '毎週火曜日',
    座席数: '12席',
    駐車場: 'なし(近くにコインパーキングあり)',
    メニューあり: true,
  },
  nagoya: {
    店舗名: 'Ostrel 名古屋',
    順位: 2,
    'スタンプ画像/ホーム': 'shop-nagoya',
    住所: '愛知県名古屋市中区栄0-0-2 サカエテラス1F',
    電話番号: '03-0000-0002',
    営業時間: '平日 10:00〜20:00\n土日祝 9:00〜19:00',
    定休日: '毎週月曜日',
    座席数: '10席',
    駐車場: '提携駐車場あり(2時間無料)',
    メニューあり: true,
  },
  verdalis: {
    店舗名: 'Verdalis by Ostrel',
    順位: 3,
    'スタンプ画像/ホーム': 'shop-verdalis',
    住所: '東京都目黒区自由が丘0-0-3 2F',
    電話番号: '03-0000-0003',
    営業時間: '平日 11:00〜21:00\n土日祝 10:00〜19:00',
    定休日: '毎週水曜日',
    座席数: '6席',
    駐車場: 'なし',
    メニューあり: true,
  },
  kyoto: {
    店舗名: 'Ostrel 京都',
    順位: 4,
    'スタンプ画像/ホーム': 'shop-kyoto',
    住所: '京都府京都市中京区0-0-4',
    電話番号: '03-0000-0004',
    営業時間: '平日 10:00〜20:00\n土日祝 10:00〜19:00',
    定休日: '毎週火曜日',
    座席数: '8席',
    駐車場: 'なし',
    メニューあり: false,
  },
} satisfies Readonly<Record<string, Values<'店舗情報'>>>;

/**
 * A union of the four keys, since satisfies checks the details without widening them to any
 * string.
 */
export type ShopKey = keyof typeof shopDetails;

/** Deliberately not in the order in which the app shows them. */
export function addShops(seeds: Seeds) {
  const add = (key: ShopKey) => {
    const details = shopDetails[key];
    const page = (kind: string) => `${seeds.address}/demo/${kind}/${key}`;
    // Without メニューあり, the spread adds nothing and the record has no メニューリンク; the other two links
    // are set for each shop.
    return seeds.add('店舗情報', {
      ...details,
      ...(details.メニューあり && { メニューリンク: page('menu') }),
      口コミリンク: page('review'),
      Googleマップリンク: page('map'),
    });
  };
  // Properties are evaluated from top to bottom, so this is the order in which the records are
  // added, while 順位 starts with aoyama.
  return {
    nagoya: add('nagoya'),
    全店舗: addAllShops(seeds),
    verdalis: add('verdalis'),
    aoyama: add('aoyama'),
    kyoto: add('kyoto'),
  };
}
