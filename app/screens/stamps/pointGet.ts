import { all, back, button, image, list, screen } from '../../../authoring';
import { 認証コード } from '../../schema';
import { toNextStamp } from '../shared/gates';
import { card, popUp } from '../shared/popUp';

const HEIGHT = 400;

export default screen('ポイントゲット！', popUp, () =>
  card([
    list(
      all(認証コード).paged,
      code => image(code.ポイントゲット用画像, { height: HEIGHT, fit: 'contain' }),
      { height: HEIGHT },
    ),
    button('QRを読み取る', toNextStamp('カメラ通常', 'slideUp'), { icon: 'qr-code-2' }),
    button('戻る', back, { primaryColor: '#a5a4a4', contrastColor: '@text' }),
  ]),
);
