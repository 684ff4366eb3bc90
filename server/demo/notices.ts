/*
 * Seeds a long history of notices and then a few distinct recent ones. Each goes through one
 * helper that turns an age in days into the record's creation time, so the ages alone set how old
 * a notice looks. They fall from call to call, which puts the records in order from oldest to
 * newest.
 */
import type { Seeds, Values } from './seeds';
import type { Shops } from './shops';

const olderNotices = [
  ['カラーの新色が入荷しました', '透明感のあるベージュ系を中心に、5色が加わりました。'],
  ['スタッフ研修による営業時間変更', '研修のため、当日は13:00からの営業となります。'],
  ['ヘッドスパの新メニュー', '炭酸泉を使った20分のコースをはじめました。'],
  ['店内の混雑状況について', '土曜日の午前中は混み合います。平日のご来店がおすすめです。'],
  ['シャンプーの量り売りをはじめました', '空き容器をお持ちいただくと、10%引きでお詰めします。'],
] as const;

export function addNotices(seeds: Seeds, shops: Shops) {
  const add = (daysAgo: number, values: Values<'お知らせ'>) =>
    seeds.add('お知らせ', values, { createdAt: seeds.inDays(-daysAgo) });

  // Twenty notices come from five texts, a week apart, from 170 down to 37 days ago. Number 7
  // takes the text at index 2, in round 2, and is 121 days old.
  for (let number = 0; number < 20; number += 1) {
    const [title = '', text = ''] = olderNotices[number % olderNotices.length] ?? [];
    const round = Math.floor(number / olderNotices.length) + 1;
    add(170 - number * 7, {
      タイトル: `${title}(第${round}回)`,
      詳細: text,
      画像: 'notice-general',
      店舗情報: shops.青山,
    });
  }
  add(20, {
    タイトル: '夏季休業のお知らせ',
    詳細: '誠に勝手ながら、全店舗で夏季休業をいただきます。\n休業中もアプリからのWEB予約を承ります。',
    画像: 'notice-summer-holiday',
    トップに表示: true,
    店舗情報: shops.全店舗,
  });
  add(14, {
    タイトル: '青山店 営業時間のお知らせ',
    詳細: '平日の営業時間を21:00まで延長しました。\nお仕事帰りにもゆっくりお越しいただけます。',
    画像: 'notice-opening-hours',
    店舗情報: shops.青山,
  });
  add(9, {
    タイトル: '名古屋店 臨時休業',
    詳細: '設備点検のため、名古屋店は臨時休業とさせていただきます。\nご不便をおかけいたします。',
    画像: 'notice-closed',
    店舗情報: shops.名古屋,
  });
  add(5, {
    タイトル: '会員限定キャンペーン',
    詳細: 'アプリ会員さまだけの特典をご用意しました。',
    画像: 'notice-campaign',
    リンク: `${seeds.address}/demo/campaign`,
    トップに表示: true,
    店舗情報: shops.全店舗,
  });
  add(2, {
    タイトル: '下書き',
    詳細: 'まだ店舗が選ばれていないお知らせです。',
    画像: 'notice-general',
  });
}
