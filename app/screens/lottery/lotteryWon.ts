import {
  back,
  button,
  image,
  label,
  layers,
  lottie,
  navigate,
  routeRecord,
  screen,
} from '../../../authoring';
import { me, クーポン } from '../../schema';
import { couponCard } from '../shared/couponCard';
import { red } from '../shared/red';

const coupon = routeRecord(クーポン);
const centred = { color: 'rgba(0, 0, 0, 1)', fontWeight: '700', textAlignment: 'center' } as const;
const animation = { above: -90, width: 292, animation: { loop: true, show: true } };

export default screen('Lottery Win', () => [
  // Takes no room, so that larger letters push down what follows.
  layers(
    [
      lottie('lotteryWon', { ...animation, align: 'left', side: -144 }),
      lottie('lotteryWon', { ...animation, align: 'right', side: -144 }),
    ],
    { above: 0, side: 16, height: 0 },
  ),
  label('アタリ', { ...centred, headingLevel: 1, fontSize: 38, tap: back }),
  label('30日間有効です！', { ...centred, above: 0, fontSize: 20, tap: back }),
  couponCard({
    picture: image(coupon.画像, { height: 293 }),
    title: coupon.タイトル,
    expiry: label([me.抽選クーポン有効期限.inFull, 'まで有効'], {
      color: red,
      fontSize: 10,
      fontWeight: '900',
    }),
  }),
  label('おめでとうございます！\nクーポンがプレゼントされました！', { ...centred, fontSize: 16 }),
  button('クーポンを受け取る', navigate('クーポン'), { borderRadius: 0 }),
]);
