import { button, image, navigate, screen } from '../../../authoring';
import { card, popUp } from '../shared/popUp';

export default screen('ポイントポップ', popUp, () =>
  card([
    image('collectPoints', { fit: 'contain' }),
    button('ポイント獲得', navigate('ポイントゲット！', 'modal'), { primaryColor: '#ea103e' }),
    button('戻る', navigate('クーポン'), { primaryColor: '#949292', contrastColor: '@text' }),
  ]),
);
