import { back, button, screen } from '../../../authoring';
import { messageCard, popUp } from '../shared/popUp';

export default screen('スタンプアラート', popUp, () =>
  messageCard('前回利用時から12時間後にポイントを獲得できます。', button('OK', back)),
);
