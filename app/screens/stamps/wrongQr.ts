import { button, navigate, screen } from '../../../authoring';
import { messageCard, popUp } from '../shared/popUp';

export default screen('  wrong qr', popUp, () =>
  messageCard('QRコードが正しくありません。', button('OK', navigate('ホーム'))),
);
