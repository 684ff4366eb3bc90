import { button, navigate, screen } from '../../../authoring';
import { administratorPopUp, messageCard } from '../shared/popUp';

export default screen('プッシュ通知送信完了', administratorPopUp, () =>
  messageCard('プッシュ通知の送信が完了いたしました。', button('OK', navigate('ホーム')), { tap: null }),
);
