import type { Seed, Seeds, Values } from '../newSalon/seeds';
import type { Shops } from './shops';

const services = ['カット', 'カラー', 'ヘアセット', 'トリートメント', 'ヘッドスパ'];
const reductions = ['10%OFF', '20%OFF', '30%OFF', '500円OFF', '1,000円OFF'];
/** Those that people know. The others show the app's own placeholder. */
const favourites: Readonly<Record<string, Values<'クーポン'>>> = {
  'カット20%OFF': { 画像: 'coupon-cut' },
  'ヘアセット30%OFF': { 画像: 'coupon-styling', 利用回数: 1200 },
};

export function addCoupons(
  seeds: Seeds,
  shops: Shops,
  { member, regular }: Record<'member' | 'regular', Seed>,
) {
  const add = (values: Values<'クーポン'>) => seeds.add('クーポン', values);
  const inAoyama = { 店舗情報: shops.aoyama };
  const inNagoya = { 店舗情報: shops.nagoya };

  const normal = { 通常クーポン: true, 有効期限: seeds.inDays(20) };
  add({ ...normal, ...inAoyama, タイトル: 'カット20%OFF', 画像: 'coupon-cut', 利用回数: 3 });
  add({ ...inAoyama, 通常クーポン: true, 期限なし: true, タイトル: 'ヘッドスパ500円OFF' });
  add({
    ...normal,
    ...inAoyama,
    タイトル: '前髪カット無料',
    画像: 'coupon-fringe',
    利用回数: 1,
    使用済ユーザー: [member],
  });
  add({
    ...normal,
    ...inAoyama,
    タイトル: '春のカラー割引',
    画像: 'coupon-spring-colour',
    有効期限: seeds.inDays(-1),
  });
  add({ ...normal, ...inAoyama, タイトル: '会員様限定10%OFF', 画像: 'coupon-member', 有効期限: seeds.now });
  for (const service of services) {
    for (const reduction of reductions) {
      const title = `${service}${reduction}`;
      add({ ...normal, ...inNagoya, タイトル: title, ...favourites[title] });
    }
  }

  for (const shop of [shops.aoyama, shops.nagoya, shops.verdalis]) {
    add({
      初回DL: true,
      通常クーポン: true,
      期限なし: true,
      店舗情報: shop,
      タイトル: '初回限定 頭浸浴',
      画像: 'coupon-head-bath',
    });
  }

  const forPoints = (消費ポイント: number, タイトル: string, values: Values<'クーポン'>) =>
    add({ ポイント特典: true, 期限なし: true, 消費ポイント, タイトル, ...values });
  const treatment = forPoints(100, 'トリートメント無料', { 画像: 'coupon-treatment', ...inAoyama });
  const colour = forPoints(320, 'カラー2,000円OFF', { 画像: 'coupon-colour', ...inAoyama });
  forPoints(1500, 'ヘッドスパ無料', { 画像: 'coupon-head-spa', ...inAoyama });
  forPoints(200, 'ヘッドマッサージ無料', inAoyama);
  const sodaSpa = forPoints(50, '炭酸スパ無料', {
    画像: 'coupon-soda-spa',
    ポイント特典ゲットユーザー: [regular],
    ...inNagoya,
  });

  const prize = {
    抽選クーポン: true,
    期限なし: true,
    タイトル: '抽選限定シャンプー',
    画像: 'coupon-shampoo',
  };
  add({ ...prize, ...inAoyama, 当選ユーザー: [member] });
  add({ ...prize, ...inNagoya });
  const forReview = { SNS口コミ特典: true, 期限なし: true };
  add({
    ...forReview,
    ...inAoyama,
    タイトル: '次回トリートメント無料',
    条件: 'SNS投稿で',
    画像: 'coupon-treatment',
  });
  add({
    ...forReview,
    ...inNagoya,
    タイトル: '次回ヘッドスパ無料',
    条件: '口コミ投稿で',
    画像: 'coupon-head-spa',
    口コミ特典ゲットユーザー: [regular],
  });

  const hold = (coupon: Seed, values: Values<'ゲットクーポン'>) =>
    seeds.add('ゲットクーポン', { User: member, クーポンID: coupon.id, ...values });
  hold(treatment, {
    クーポン名: 'トリートメント無料',
    画像: 'coupon-treatment',
    有効期限: seeds.startOfDayIn(12),
    ...inAoyama,
  });
  hold(sodaSpa, {
    クーポン名: '炭酸スパ無料',
    画像: 'coupon-soda-spa',
    有効期限: seeds.startOfDayIn(12),
    ...inNagoya,
  });
  hold(colour, {
    クーポン名: 'カラー2,000円OFF',
    画像: 'coupon-colour',
    有効期限: seeds.startOfDayIn(-2),
    ...inAoyama,
  });
}
