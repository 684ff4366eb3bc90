import { tables } from '../../app/schema';
import { tableNames, type TableName } from './schema';

export type Who = 'everybody' | 'members' | 'owner' | 'administrators';

export interface Rights {
  readonly read: Who;
  readonly create?: Who;
  readonly change?: Who;
  readonly delete?: Who;
  /** The field that names the member to whom a record belongs; "id": the record is the member. */
  readonly owner?: string;
  /** The only fields that may be changed. */
  readonly only?: readonly string[];
  /** Fields that may not be written. */
  readonly never?: readonly string[];
  /** Sets in which members put themselves, and from which they take themselves. */
  readonly join?: readonly string[];
  /** Only who has a record of this table may put themselves there. */
  readonly joinWith?: TableName;
}

const { Users, クーポン, ゲットクーポン, アップデートリスト, オーダー内容 } = tables;
const { メンバーズパスポート, 'Stripe Subscription': subscriptions } = tables;

const shown: Rights = { read: 'everybody' };

/**
 * Who may read, create, change and delete the records of a table. What isn't named is for administrators,
 * who may do everything. To send a push message takes an administrator too.
 */
export const rights: Readonly<Record<TableName, Rights>> = {
  Users: {
    owner: 'id',
    read: 'owner',
    create: 'everybody',
    change: 'owner',
    never: [Users.fields.管理者.id],
  },
  クーポン: {
    read: 'everybody',
    change: 'members',
    only: [クーポン.fields.利用回数.id],
    join: [
      クーポン.fields.使用済ユーザー.id,
      クーポン.fields.当選ユーザー.id,
      クーポン.fields.ポイント特典ゲットユーザー.id,
      クーポン.fields.口コミ特典ゲットユーザー.id,
    ],
  },
  ゲットクーポン: { owner: ゲットクーポン.fields.User.id, read: 'owner', create: 'owner', delete: 'owner' },
  アップデートリスト: { read: 'everybody', join: [アップデートリスト.fields.Users.id] },
  認証コード: { read: 'members' },
  オーダー内容: { owner: オーダー内容.fields.購入者.id, read: 'owner' },
  'Stripe Subscription': { owner: subscriptions.fields.User.id, read: 'owner', delete: 'owner' },
  プッシュ通知の種類: { read: 'administrators' },
  店舗情報: shown,
  店舗ギャラリー: shown,
  お知らせ: shown,
  ホーム画面: shown,
  メニュー: shown,
  メニューカテゴリ: shown,
  抽選特典画像: shown,
  メンバーズパスポート: {
    read: 'everybody',
    join: [メンバーズパスポート.fields.会員.id],
    joinWith: 'Stripe Subscription',
  },
  スタンプ画像: shown,
  SNS: shown,
  年代: shown,
  性別: shown,
  職業: shown,
};

export const getRights = (tableId: string): Rights => rights[tableNames.get(tableId)!];
