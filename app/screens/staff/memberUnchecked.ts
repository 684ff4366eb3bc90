import { button, label, navigate, not, screen, when } from '../../../authoring';
import { me } from '../../schema';
import { waitingPage } from '../shared/animationPage';

export default screen('OTP Wait', { centred: true }, () => [
  waitingPage(),
  when(not(me.OPT認証), [
    label('ご利用の前に、店員さんが会員の確認をします。', { textAlignment: 'center' }),
    button('スタッフ認証へ進む', navigate('スタッフOPT認証')),
  ]),
  // Whoever comes back from the check.
  when(me.OPT認証, button('ホーム画面へ戻る', navigate('ホーム'))),
]);
