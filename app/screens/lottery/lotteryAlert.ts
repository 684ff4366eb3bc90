import { back, button, screen } from '../../../authoring';
import { me } from '../../schema';
import { messageCard, popUp } from '../shared/popUp';

export default screen('抽選アラート', popUp, () =>
  messageCard([me.次に抽選使える日.fromNow, 'におみくじを使えるようになります！'], button('OK', back)),
);
