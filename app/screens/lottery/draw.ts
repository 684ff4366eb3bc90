import {
  adding,
  allOrNothing,
  back,
  lottie,
  navigate,
  pause,
  routeRecord,
  screen,
  stop,
  today,
  update,
  when,
} from '../../../authoring';
import { me, クーポン } from '../../schema';
import { hasWon, isDrawn, usedUp } from './drawnNumber';

const coupon = routeRecord(クーポン);

const win = allOrNothing([
  update(me, { ...usedUp, 抽選クーポン有効期限: today.plusDays(30) }),
  update(coupon, { 当選ユーザー: adding(me) }),
]);

const decide = [
  when(coupon.isEmpty, [back, stop]),
  when(isDrawn, pause(3)),
  when(hasWon, [win, navigate('Lottery Win'), stop]),
  when(isDrawn, [allOrNothing(update(me, usedUp)), navigate('Lottery Miss'), stop]),
  // The member comes back from the result.
  back,
];

export default screen('Wait  4', { centred: true, onVisit: decide }, () =>
  lottie('lotteryDraw', { side: 0, width: 387, animation: { loop: false, show: true } }),
);
