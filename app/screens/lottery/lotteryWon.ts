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
  together,
} from '../../../authoring';
import { me, クーポン } from '../../schema';
import { couponCard } from '../shared/couponCard';
import { red } from '../shared/red';

const coupon = routeRecord(クーポン);
const centred = { color: 'rgba(0, 0, 0, 1)', fontWeight: '700', textAlignment: 'center' } as const;
const animation = { width: 292, animation: { loop: true, show: true } };

export default screen('Lottery Win', () => [
  layers([
    together(
      [
        label('アタリ', { ...centred, headingLevel: 1, fontSize: 38, tap: back }),
        label('30日間有効です！', { ...centred, fontSize: 20, tap: back }),
      ],
      { gap: 0 },
    ),
    lottie('lotteryWon', { ...animation, align: 'left', side: -144 }),
    lottie('lotteryWon', { ...animation, align: 'right', side: -144 }),
  ]),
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
