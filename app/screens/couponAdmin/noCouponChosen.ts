import { back, button, screen } from '../../../authoring';
import { messageCard, popUp } from '../shared/popUp';

export default screen('対象クーポンが選択されていません。', popUp, () =>
  messageCard('対象クーポンが選択されていません。', button('OK', back), { tap: null }),
);
