import type { Seed, Seeds, Values } from './seeds';
import type { Shops } from './shops';

/** The home screen's tiles, and what the staff and the lottery need at the counter. */
export function addCounter(seeds: Seeds, shops: Shops) {
  const tile = (表示順: number, 画像: string, values: Values<'ホーム画面'>) =>
    seeds.add('ホーム画面', { 表示順, 画像, 店舗情報: shops.全店舗, ...values });
  tile(1, 'tile-point-card', { ポイントカード: true });
  tile(2, 'tile-fortune', { おみくじ: true });
  tile(4, 'tile-website', { 公式サイト: true, URL: `${seeds.address}/demo/site` });
  tile(5, 'tile-online-store', { オンラインストア: true });
  tile(6, 'tile-shops', { 店舗情報タイル: true });
  tile(7, 'tile-reservation', { WEB予約: true, 店舗情報: shops.nagoya });
  tile(8, 'tile-passport', { サブスクパスポート: true });
  // The banner at the foot of the page leads there as well.
  tile(9, 'tile-reservation', { WEB予約: true, 店舗情報: shops.aoyama });

  const prize = (Name: string, 画像: string, 店舗情報: Seed) =>
    seeds.add('抽選特典画像', { Name, 画像, 店舗情報 });
  prize('サロン専売シャンプー', 'prize-shampoo', shops.aoyama);
  prize('ヘッドスパ20分', 'prize-head-spa', shops.aoyama);
  prize('ヘアケアセット', 'prize-gift', shops.nagoya);

  seeds.add('認証コード', {
    Name: '店頭の認証コード',
    コード: 4649,
    'apple store': `${seeds.address}/demo/app/ios`,
    'google play store': `${seeds.address}/demo/app/android`,
    ポイントゲット用画像: 'point-poster',
  });
  seeds.add('アップデートリスト', { Name: 'アプリのアップデート' });
  for (const 種類 of ['プッシュ通知＋お知らせ作成', 'プッシュ通知のみ']) {
    seeds.add('プッシュ通知の種類', { 種類 });
  }
  seeds.add('メンバーズパスポート', { Name: '月額パスポート', 'New Property': 'monthly-passport' });
}
