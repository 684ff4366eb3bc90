import { button, icon, label, navigate, row, screen, type ScreenName, when } from '../../../authoring';
import { me } from '../../schema';
import { titleBar } from '../shared/bars';
import { isMember } from '../shared/people';

/** The entries of a group stand closer together than the groups. */
const entry = (text: string, target: ScreenName, above = 8) =>
  button(text, navigate(target), { primaryColor: '@text', above });

export default screen('マイページ', () => [
  titleBar('マイページ', { arrow: navigate('ホーム', 'slideRight') }),
  entry('会員情報', '会員情報を編集', 16),
  entry('お知らせ', 'お知らせ'),
  entry('利用規約', '利用規約', 24),
  entry('プライバシーポリシー', 'Privacy Policy'),
  when(isMember, [entry('ログアウト', 'ログアウト', 24), entry('退会', '退会')]),

  when(me.管理者, [
    row([icon({ iconName: 'star' }), label('管理者', { fontWeight: 500 })], {
      above: 40,
    }),
    entry('クーポン作成/編集', '初回DLクーポン設定'),
    entry('ポイントクーポン設定', 'Stamp Bonus Coupon Settings'),
    entry('SNS口コミクーポン設定', 'SNS口コミクーポン設定'),
    entry('プッシュ通知・お知らせ設定', 'Notice Create'),
    entry('店舗情報設定', '店舗情報設定'),
    entry('分析', '分析画面'),
    entry('メニュー設定', 'メニューカテゴリ設定'),
  ]),
]);
