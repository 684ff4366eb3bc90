import { back, button, logOut, screen } from '../../../authoring';
import { messageCard, popUp } from '../shared/popUp';

export default screen('復元不可', popUp, () =>
  messageCard('このメールアドレスアカウントを使用する事はできません。', button('OK', [logOut, back])),
);
