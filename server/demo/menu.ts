import type { Seeds, Values } from './seeds';
import type { Shops } from './shops';

export function addMenu(seeds: Seeds, shops: Shops) {
  const staff = (number: number, values: Values<'メニュー'>) =>
    seeds.add('メニュー', {
      写真: `staff-${number}`,
      予約リンク: `${seeds.address}/demo/staff/${number}`,
      表示順: number,
      ...values,
    });
  staff(1, {
    スタッフ紹介: shops.青山,
    料理名: '田中 葵',
    肩書き: '店長・スタイリスト',
    紹介文: 'ショートとボブが得意です。毎朝のお手入れが楽になる形をご提案します。',
  });
  staff(2, {
    スタッフ紹介: shops.青山,
    料理名: '鈴木 蓮',
    肩書き: 'カラーリスト',
    紹介文: '髪をいたわりながら、肌の色に合うカラーをお作りします。',
  });
  // Two people of the same name in two shops: they must never be taken for one.
  staff(3, {
    スタッフ紹介: shops.名古屋,
    料理名: '田中 葵',
    肩書き: 'スタイリスト',
    紹介文: 'パーマを使ったやわらかい動きのスタイルが得意です。',
  });
  staff(4, {
    スタッフ紹介: shops.Verdalis,
    料理名: '高橋 結衣',
    肩書き: 'ヘッドスパ専門',
    紹介文: '深いリラックスの時間をお届けします。お疲れの日にどうぞ。',
  });

  const category = (カテゴリ名: string, 表示順: number) =>
    seeds.add('メニューカテゴリ', { カテゴリ名, 表示順, 店舗情報s: [shops.青山, shops.名古屋] });
  const cuts = category('カット', 1);
  const colours = category('カラー', 2);
  const spas = category('ヘッドスパ', 3);
  seeds.add('メニュー', {
    メニューカテゴリ: cuts,
    料理名: 'カット',
    写真: 'menu-cut',
    価格: 5500,
    表示順: 1,
  });
  seeds.add('メニュー', {
    メニューカテゴリ: cuts,
    料理名: '前髪カット',
    写真: 'menu-fringe',
    価格: 1100,
    表示順: 2,
  });
  seeds.add('メニュー', {
    おすすめ: true,
    メニューカテゴリ: spas,
    料理名: '頭浸浴コース',
    写真: 'menu-head-bath',
    価格: 8800,
    価格テキスト: '8,800円',
    紹介文: '温かいお湯に頭を浸し、芯からほぐす60分のコースです。',
    表示順: 1,
  });
  seeds.add('メニュー', {
    おすすめ: true,
    メニューカテゴリ: colours,
    料理名: '髪質改善',
    写真: 'menu-hair-quality',
    価格: 13200,
    価格テキスト: '13,200円',
    紹介文: 'うねりと広がりをおさえ、まとまる髪へ整えます。',
    表示順: 2,
  });
}
