import { all, button, image, label, layers, list, navigate, screen } from '../../../authoring';
import { メンバーズパスポート } from '../../schema';
import { titleBar } from '../shared/bars';
import { signIn } from '../shared/gates';
import { pageSwitch } from '../shared/pageSwitch';
import { passportTabs } from './passportTabs';

export default screen('パスポート', () => [
  titleBar('メンバーズパスポート'),
  pageSwitch('パスポート', {
    pages: ['ホーム', 'Parvona', 'パスポート'],
    others: 'text',
    open: page => navigate(page, page === 'パスポート' ? 'floatLeft' : 'floatRight'),
  }),
  image('passportBanner', {
    borderRadius: 8,
    shadow: true,
    accessibleName: 'メンバーズパスポート',
    tap: navigate('パスポート'),
  }),
  label('料金プラン', {
    headingLevel: 2,
    above: 24,
    fontSize: 20,
    fontWeight: '700',
    textAlignment: 'center',
  }),
  list(
    all(メンバーズパスポート).paged,
    plan =>
      layers([
        image(plan['New Property'], { height: 144, borderRadius: 8, backgroundColor: '#f5f2ec' }),
        button('選択する', [signIn, navigate('19')], { width: 100, align: 'right', side: 12 }),
      ]),
    { gap: 16 },
  ),
  passportTabs,
]);
