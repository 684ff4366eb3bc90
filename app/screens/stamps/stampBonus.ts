import { button, image, label, lottie, navigate, routeRecord, screen } from '../../../authoring';
import { クーポン } from '../../schema';
import { couponCard } from '../shared/couponCard';

const coupon = routeRecord(クーポン);

export default screen('スタンプ特典ゲット', () => [
  label('スタンプ特典をゲット\nしました！', {
    headingLevel: 1,
    fontSize: 28,
    fontWeight: 500,
    textAlignment: 'center',
  }),
  // Coins and leaves fly up to the heading.
  lottie('bonus', { above: -24, width: 292, animation: { loop: false, show: true } }),
  couponCard({ request: null, picture: image(coupon.画像, { height: 293 }), title: coupon.タイトル }),
  button('ホーム画面へ戻る', navigate('ホーム')),
]);
