import { qrPayload } from '../../app/settings';
import type { Seed, Seeds, Values } from './seeds';

/*
 * What a salon can't do without, and no page of the app can make.
 */

const choices = {
  年代: ['10代', '20代', '30代', '40代', '50代', '60代以上'],
  性別: ['女性', '男性', '回答しない'],
  職業: ['会社員', '自営業', '公務員', '学生', '主婦・主夫', 'パート・アルバイト', 'その他'],
} as const;

/** What members choose from for their profile. */
export function addChoices(seeds: Seeds) {
  const add = <Name extends keyof typeof choices>(name: Name) =>
    choices[name].map(text => seeds.add(name, { [name]: text } as Values<Name>));
  return { ages: add('年代'), genders: add('性別'), occupations: add('職業') };
}

/** The record that stands for all shops. */
export const addAllShops = (seeds: Seeds) => seeds.add('店舗情報', { 店舗名: '全店舗', 順位: 0 });

/** The home screen's tiles for all shops. Answers how to add others. */
export function addHomeTiles(seeds: Seeds, 全店舗: Seed, website?: string) {
  const add = (表示順: number, 画像: string, values: Values<'ホーム画面'>) =>
    seeds.add('ホーム画面', { 表示順, 画像, 店舗情報: 全店舗, ...values });
  add(1, 'tile-point-card', { ポイントカード: true });
  add(2, 'tile-fortune', { おみくじ: true });
  add(4, 'tile-website', { 公式サイト: true, ...(website && { URL: website }) });
  add(5, 'tile-online-store', { オンラインストア: true });
  add(6, 'tile-shops', { 店舗情報タイル: true });
  return add;
}

/** What the staff type at the counter, and the poster that shows members where to point their camera. */
export const addStaffCode = (seeds: Seeds, values: Values<'認証コード'>) =>
  seeds.add('認証コード', { Name: '店頭の認証コード', ポイントゲット用画像: 'point-poster', ...values });

export function addPushKinds(seeds: Seeds) {
  for (const 種類 of ['プッシュ通知＋お知らせ作成', 'プッシュ通知のみ']) {
    seeds.add('プッシュ通知の種類', { 種類 });
  }
}

/** As the app leaves an account that has just been made. */
export const signedUp = (seeds: Seeds): Values<'Users'> => ({
  OPT認証: true,
  ポイント数: 0,
  来店数: 0,
  月間来店数: 0,
  次に抽選使える日: seeds.startOfDayIn(-60),
  初回DL有効期限: seeds.startOfDayIn(60),
  スタンプ最終利用日: seeds.startOfDayIn(-5),
});

/** The account whose QR code gives points. */
export const addShopsAccount = (seeds: Seeds, secrets: Readonly<Record<string, string>>) =>
  seeds.add(
    'Users',
    { Email: qrPayload, ...signedUp(seeds), 登録フォーム: true, ユーザー名: '店舗用アカウント' },
    { secrets },
  );
