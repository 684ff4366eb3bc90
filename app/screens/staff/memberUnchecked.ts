import { button, navigate, screen } from '../../../authoring';
import { waitingPage } from '../shared/animationPage';

export default screen('OTP Wait', { centred: true }, () => [
  waitingPage('ご利用の前に、店員さんが会員の確認をします。'),
  button('スタッフ認証へ進む', navigate('スタッフOPT認証')),
]);
