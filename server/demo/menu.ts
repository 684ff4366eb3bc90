import type { Seeds, Values } from '../newSalon/seeds';
import type { ShopKey, Shops } from './shops';

interface Person {
  /** Stands in the name of their picture and in the address of their page. */
  readonly number: number;
  readonly shop: ShopKey;
  readonly 料理名: string;
  readonly 肩書き: string;
  readonly 紹介文: string;
}

type Service = Values<'メニュー'> & {
  readonly 料理名: string;
  readonly 写真: string;
  readonly 価格: number;
};

export const staff: readonly Person[] = [
  {
    number: 1,
    shop: 'aoyama',
    料理名: '田中 葵',
    肩書き: '店長・スタイリスト',
    紹介文: 'ショートとボブが得意です。毎朝のお手入れが楽になる形をご提案します。',
  },
  {
    number: 2,
    shop: 'aoyama',
    料理名: '鈴木 蓮',
    肩書き: 'カラーリスト',
    紹介文: '髪をいたわりながら、肌の色に合うカラーをお作りします。',
  },
  // Two people of the same name in two shops: they must never be taken for one.
  {
    number: 3,
    shop: 'nagoya',
    料理名: '田中 葵',
    肩書き: 'スタイリスト',
    紹介文: 'パーマを使ったやわらかい動きのスタイルが得意です。',
  },
  {
    number: 4,
    shop: 'verdalis',
    料理名: '高橋 結衣',
    肩書き: 'ヘッドスパ専門',
    紹介文: '深いリラックスの時間をお届けします。お疲れの日にどうぞ。',
  },
];

/** What the shops offer, by category. */
export const menu: Readonly<Record<string, readonly Service[]>> = {
  カット: [
    {
      料理名: 'カット',
      紹介文: 'シャンプーとブローを含みます。',
      写真: 'menu-cut',
      価格: 5500,
      表示順: 1,
    },
    { 料理名: '前髪カット', 紹介文: '15分で整えます。', 写真: 'menu-fringe', 価格: 1100, 表示順: 2 },
  ],
  カラー: [
    {
      おすすめ: true,
      料理名: '髪質改善',
      紹介文: 'うねりと広がりをおさえ、まとまる髪へ整えます。',
      写真: 'menu-hair-quality',
      価格: 13200,
      価格テキスト: '13,200円',
      表示順: 2,
    },
  ],
  ヘッドスパ: [
    {
      おすすめ: true,
      料理名: '頭浸浴コース',
      紹介文: '温かいお湯に頭を浸し、芯からほぐす60分のコースです。',
      写真: 'menu-head-bath',
      価格: 8800,
      価格テキスト: '8,800円',
      表示順: 1,
    },
    // Of the same name, too: whoever changes the one leaves this as it is.
    {
      料理名: '頭浸浴コース',
      紹介文: 'お仕事帰りにも受けられる30分のコースです。',
      写真: 'menu-head-bath',
      価格: 4950,
      表示順: 0,
    },
  ],
};

export function addMenu(seeds: Seeds, shops: Shops) {
  for (const { number, shop, ...person } of staff) {
    seeds.add('メニュー', {
      ...person,
      スタッフ紹介: shops[shop],
      写真: `staff-${number}`,
      予約リンク: `${seeds.address}/demo/staff/${number}`,
      表示順: number,
    });
  }
  Object.entries(menu).forEach(([カテゴリ名, entries], index) => {
    const メニューカテゴリ = seeds.add('メニューカテゴリ', {
      カテゴリ名,
      表示順: index + 1,
      店舗情報s: [shops.aoyama, shops.nagoya, shops.verdalis],
    });
    for (const entry of entries) seeds.add('メニュー', { メニューカテゴリ, ...entry });
  });
}
