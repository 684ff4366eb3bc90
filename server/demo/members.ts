/*
 * Seeds the accounts for trying the app, each in a different state, and makes the password hashes
 * they hold. The hashes are made first and handed in, and toSecrets picks the ones for an email,
 * both here and when stored accounts get a new password. Shops must be added before members, since
 * a member's record refers to its shop. Most accounts start from one common set of values and
 * override what makes them special.
 */
import { tables } from '../../app/schema';
import { qrPayload } from '../../app/settings';
import { DAY } from '../../runner/data/pure/dates';
import { hashPassword } from '../sessions/passwords';
import { addChoices, addShopsAccount, signedUp } from '../newSalon/basics';
import type { Seeds, Values } from '../newSalon/seeds';
import type { Shops } from './shops';

const HOUR = DAY / 24;

/** The accounts to try the app with, each with what it is good for. */
export const accounts = {
  'member@example.com': 'a member with points and coupons',
  'regular@example.com': 'a regular of the shop in Nagoya, with many points',
  'nopoints@example.com': 'a member without points',
  'new@example.com': 'has just signed up: no shop and no profile yet',
  'unchecked@example.com': 'has not passed the check by the staff',
  'withdrawn@example.com': 'has left',
  'temporary@example.com': 'has forgotten the password and got a temporary one',
  'admin@example.com': 'an administrator',
  [qrPayload]: "the shops' own, whose QR code gives points",
};

type Account = keyof typeof accounts;

/** Hashed passwords by field id. */
type Secrets = Readonly<Record<string, string>>;

export interface Passwords {
  readonly own: { readonly password: string };
  readonly temporary: Secrets;
}

/**
 * With the password "abc", the temporary one is "abc-temporary": it differs from the own one, yet
 * can be worked out from it.
 */
export const toTemporaryDemoPassword = (password: string) => `${password}-temporary`;

/** Hashing is slow on purpose, so it is done once and not for every reset. */
export const hashDemoPasswords = async (password: string): Promise<Passwords> => ({
  own: { password: await hashPassword(password) },
  temporary: {
    [tables.Users.fields['Temporary Password'].id]: await hashPassword(toTemporaryDemoPassword(password)),
  },
});

/** The passwords that an account's record holds. */
export const toSecrets = (email: string, { own, temporary }: Passwords): Secrets =>
  email === 'temporary@example.com' ? { ...own, ...temporary } : own;

export function addMembers(seeds: Seeds, shops: Shops, passwords: Passwords) {
  // The numbers given to member() are positions in these lists, counted from 0. A position past
  // the end leaves the field out instead of storing an undefined value.
  const { ages, genders, occupations } = addChoices(seeds);

  const add = (Email: Account, values: Values<'Users'>) =>
    seeds.add('Users', { Email, ...values }, { secrets: toSecrets(Email, passwords) });
  /** A member as most are, with a profile taken from the three lists. */
  const member = (age: number, gender: number, occupation: number): Values<'Users'> => ({
    ...(ages[age] && { 年代: ages[age] }),
    ...(genders[gender] && { 性別: genders[gender] }),
    ...(occupations[occupation] && { 職業: occupations[occupation] }),
    利用店舗: shops.aoyama,
    OPT認証: true,
    登録フォーム: true,
    口コミ完了: true,
    ポイント数: 120,
    来店数: 2,
    月間来店数: 1,
    スタンプ利用数: 2,
    スタンプ最終利用日: seeds.inDays(-1),
    次に抽選使える日: seeds.startOfDayIn(-1),
    初回DL有効期限: seeds.startOfDayIn(-30),
  });
  // Takes 口コミ完了 out altogether, so the first member has no such value, rather than false.
  const { 口コミ完了: _, ...withoutReview } = member(2, 0, 0);

  const first = add('member@example.com', {
    ...withoutReview,
    ユーザー名: '佐藤 美咲',
    ポイント数: 320,
    来店数: 4,
    月間来店数: 2,
    スタンプ利用数: 4,
    スタンプ最終利用日: seeds.inDays(-3),
    初回DL有効期限: seeds.startOfDayIn(30),
    抽選クーポン有効期限: seeds.startOfDayIn(10),
  });
  // Values after the spread win: this account has 1240 points, not the usual 120, and last used a
  // stamp two hours before the data was made.
  const regular = add('regular@example.com', {
    ...member(3, 1, 1),
    利用店舗: shops.nagoya,
    ポイント数: 1240,
    来店数: 1300,
    スタンプ最終利用日: seeds.now - 2 * HOUR,
    次に抽選使える日: seeds.startOfDayIn(7),
  });
  add('nopoints@example.com', { ...member(1, 0, 3), ポイント数: 0 });
  add('new@example.com', signedUp(seeds));
  add('unchecked@example.com', { ...member(2, 0, 4), OPT認証: false });
  add('withdrawn@example.com', { ...member(4, 1, 2), 退会済: true });
  // Counted from the moment of filling, so the temporary password does not expire during a year of
  // demo use.
  add('temporary@example.com', {
    ...member(0, 2, 3),
    'Temporary Password Expiration': seeds.inDays(365),
  });
  add('admin@example.com', { ...member(3, 0, 0), 管理者: true, スタンプ最終利用日: seeds.now - HOUR });
  // This account does not go through add above; it gets only the own hash.
  addShopsAccount(seeds, passwords.own);
  return { member: first, regular };
}
