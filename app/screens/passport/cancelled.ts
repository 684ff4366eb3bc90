import { button, label, screen, when } from '../../../authoring';
import { me } from '../../schema';
import { titleBar } from '../shared/bars';
import { heading } from '../shared/heading';
import { passportTabs } from './passportTabs';

const lastDay = me.パスポート有効期限;

export default screen('  15', { background: '@primary' }, () => [
  titleBar('キャンセル手続き'),
  heading('メンバーシップがキャンセルされました'),
  when(
    lastDay.isFilled,
    label([lastDay.inFull, 'まで映画やドラマを引き続きお楽しみいただけます。'], { above: 24 }),
  ),
  label('ご利用ありがとうございました。'),
  button('完了', null, { above: 24, styles: { text: { fontWeight: '700' } } }),
  passportTabs,
]);
