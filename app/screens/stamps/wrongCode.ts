import { back, button, screen } from '../../../authoring';
import { messageCard, popUp } from '../shared/popUp';

export default screen('認証コードが正しくない', popUp, () =>
  messageCard('認証コードが正しくありません。', button('OK', back)),
);
