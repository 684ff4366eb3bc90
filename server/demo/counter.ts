import { addHomeTiles, addPushKinds } from '../newSalon/basics';
import type { Seed, Seeds } from '../newSalon/seeds';
import type { Shops } from './shops';

/** The home screen's tiles, and what the lottery needs. */
export function addCounter(seeds: Seeds, shops: Shops) {
  const tile = addHomeTiles(seeds, shops.全店舗, `${seeds.address}/demo/site`);
  tile(7, 'tile-reservation', { WEB予約: true, 店舗情報: shops.nagoya });
  tile(8, 'tile-passport', { サブスクパスポート: true });
  // The banner at the foot of the page leads there as well.
  tile(9, 'tile-reservation', { WEB予約: true, 店舗情報: shops.aoyama });

  const prize = (Name: string, 画像: string, 店舗情報: Seed) =>
    seeds.add('抽選特典画像', { Name, 画像, 店舗情報 });
  prize('サロン専売シャンプー', 'prize-shampoo', shops.aoyama);
  prize('ヘッドスパ20分', 'prize-head-spa', shops.aoyama);
  prize('ヘアケアセット', 'prize-gift', shops.nagoya);

  seeds.add('アップデートリスト', { Name: 'アプリのアップデート' });
  addPushKinds(seeds);
  seeds.add('メンバーズパスポート', { Name: '月額パスポート', 'New Property': 'monthly-passport' });
}
