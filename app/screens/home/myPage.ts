import { button, icon, label, navigate, row, screen, type ScreenName, when } from '../../../authoring';
import { me } from '../../schema';
import { titleBar } from '../shared/bars';
import { isMember } from '../shared/people';

const entry = (text: string, target: ScreenName) => button(text, navigate(target), { primaryColor: '@text' });

export default screen('マイページ', () => [
  titleBar('マイページ', { arrow: navigate('ホーム', 'slideRight') }),
  entry('会員情報', '会員情報を編集'),
  entry('お知らせ', 'お知らせ'),
  entry('利用規約', '利用規約'),
  entry('プライバシーポリシー', 'Privacy Policy'),
  when(isMember, [entry('ログアウト', 'ログアウト'), entry('退会', '退会')]),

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
