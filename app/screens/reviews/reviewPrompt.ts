import { button, image, navigate, now, openLink, screen, update } from '../../../authoring';
import { me } from '../../schema';
import { card, popUp } from '../shared/popUp';

const writeReview = [
  update(me, { 口コミ完了: true, 口コミ遷移数: 1, Google口コミ完了日時: now }),
  openLink(me.利用店舗.口コミリンク),
  navigate('クーポン'),
];

export default screen('Google Map ', popUp, () =>
  card([
    image('writeReview', { fit: 'contain' }),
    button('口コミを書く', writeReview, { primaryColor: '#fff109' }),
    button('口コミは書かない', navigate('クーポン'), { primaryColor: '@text' }),
  ]),
);
