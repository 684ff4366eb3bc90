import { back, button, screen } from '../../../authoring';
import { messageCard, popUp } from '../shared/popUp';

export default screen('店舗情報が入力されていません。', popUp, () =>
  messageCard('店舗情報が入力されていません。', button('OK', back), { tap: null }),
);
