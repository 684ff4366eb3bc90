import { currentUser, tableReferences } from '../../authoring/values/tables';
import { datasourceId } from './datasources';
import { tables } from './tables';

export { datasourceId, datasources } from './datasources';
export { tables } from './tables';

type Declared = typeof tables;
/** Names the schema in the compiler's messages. */
export interface Salon extends Declared {}

export const {
  Users,
  店舗情報,
  クーポン,
  ゲットクーポン,
  お知らせ,
  メニューカテゴリ,
  メニュー,
  認証コード,
  ホーム画面,
  アップデートリスト,
  年代,
  性別,
  職業,
  抽選特典画像,
  メンバーズパスポート,
  プッシュ通知の種類,
} = tableReferences<Salon>(datasourceId, tables);

/** The signed-in member; a visitor's fields are all empty. */
export const me = currentUser(Users);
