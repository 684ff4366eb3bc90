import { tables } from '../../app/schema';
import { tableNames, type TableName } from './schema';

export type Who = 'everybody' | 'members' | 'owner' | 'administrators';

/**
 * Who writes a field: the author, who may make or change the record; members, by joining a set or leaving it;
 * administrators; or only the server itself.
 */
export type Writer = 'author' | 'joining' | 'administrators' | 'server';

interface Rights {
  readonly read: Who;
  readonly create?: Who;
  readonly change?: Who;
  readonly delete?: Who;
  /** The field that names the member to whom a record belongs; "id": the record is the member. */
  readonly owner?: string;
  /** Only who has a record of this table may join a set. */
  readonly joinWith?: TableName;
  readonly fields?: Readonly<Record<string, Writer>>;
}

/** Where others than administrators write, each field says who does. */
type RightsTo<Name extends TableName> =
  | (Pick<Rights, 'read' | 'delete' | 'owner'> & {
      readonly [Writing in 'create' | 'change' | 'fields']?: never;
    })
  | (Rights & {
      readonly fields: { readonly [Field in keyof (typeof tables)[Name]['fields']]: Writer };
    });

const { ゲットクーポン, オーダー内容, 'Stripe Subscription': subscriptions } = tables;

const shown = { read: 'everybody' } as const;

/**
 * Who may read, create, change and delete the records of a table. What isn't named is for administrators,
 * who may do everything but what only the server does. To send a push message takes an administrator too.
 */
const rights: { readonly [Name in TableName]: RightsTo<Name> } = {
  Users: {
    owner: 'id',
    read: 'owner',
    create: 'everybody',
    change: 'owner',
    fields: {
      Email: 'author',
      Password: 'author',
      Username: 'author',
      'Full Name': 'author',
      年代: 'author',
      職業: 'author',
      性別: 'author',
      利用店舗: 'author',
      ポイント数: 'author',
      スタンプ最終利用日: 'author',
      OPTナンバー: 'author',
      OPT認証: 'author',
      登録完了: 'author',
      登録フォーム: 'author',
      口コミ完了: 'author',
      管理者: 'administrators',
      口コミ遷移数: 'author',
      スタンプ利用数: 'author',
      QRコードデータ: 'author',
      退会済: 'author',
      抽選: 'author',
      次に抽選使える日: 'author',
      来店数: 'author',
      おみくじ機能使用済: 'author',
      ユーザー名: 'author',
      アイコン: 'author',
      月間来店数: 'author',
      初回DL使用済: 'author',
      ユーザー名2: 'author',
      初回DL有効期限: 'author',
      抽選クーポン有効期限: 'author',
      '口コミ特典❶有効期限': 'author',
      '5P特典有効期限': 'author',
      '10P特典有効期限': 'author',
      '15P特典有効期限': 'author',
      '20P特典有効期限': 'author',
      '25P特典有効期限': 'author',
      '30P特典有効期限': 'author',
      Google口コミ完了日時: 'author',
      クーポン移植済: 'author',
      サブスクID: 'author',
      パスポート有効期限: 'server',
      'Temporary Password': 'server',
      'Temporary Password Expiration': 'server',
    },
  },
  クーポン: {
    read: 'everybody',
    change: 'members',
    fields: {
      タイトル: 'administrators',
      初回DL: 'administrators',
      抽選クーポン: 'administrators',
      店舗情報: 'administrators',
      消費ポイント: 'administrators',
      画像: 'administrators',
      通常クーポン: 'administrators',
      ポイント特典: 'administrators',
      SNS口コミ特典: 'administrators',
      期限なし: 'administrators',
      スタンプ何個目得点: 'administrators',
      条件: 'administrators',
      口コミ特典ゲットユーザー: 'joining',
      ポイント特典ゲットユーザー: 'joining',
      使用済ユーザー: 'joining',
      利用回数: 'author',
      口コミ特典番号: 'administrators',
      有効期限: 'administrators',
      当選ユーザー: 'joining',
    },
  },
  ゲットクーポン: {
    owner: ゲットクーポン.fields.User.id,
    read: 'owner',
    create: 'owner',
    delete: 'owner',
    fields: {
      クーポン名: 'author',
      有効期限: 'author',
      画像: 'author',
      User: 'author',
      クーポンID: 'author',
      店舗情報: 'author',
    },
  },
  アップデートリスト: {
    read: 'everybody',
    fields: {
      Name: 'administrators',
      Users: 'joining',
    },
  },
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
    joinWith: 'Stripe Subscription',
    fields: {
      Name: 'administrators',
      'New Property': 'administrators',
      会員: 'joining',
    },
  },
  スタンプ画像: shown,
  SNS: shown,
  年代: shown,
  性別: shown,
  職業: shown,
};

export const getRights = (tableId: string): Rights => rights[tableNames.get(tableId)!];

const writers = new Map<string, Writer>(
  Object.values(tables).flatMap(({ id: tableId, fields }) => {
    const { fields: its = {} } = getRights(tableId);
    return Object.entries(fields).map(
      ([field, { id }]) => [`${tableId}.${id}`, its[field] ?? 'administrators'] as const,
    );
  }),
);

export const getWriter = (tableId: string, fieldId: string): Writer =>
  writers.get(`${tableId}.${fieldId}`) ?? 'administrators';
