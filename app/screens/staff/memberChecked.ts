import { button, navigate, screen } from '../../../authoring';
import { waitingPage } from '../shared/animationPage';

export default screen('OTP Done Wait', { centred: true }, () => [
  waitingPage(),
  button('ホーム画面へ戻る', navigate('ホーム')),
]);
