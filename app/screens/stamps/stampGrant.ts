import { allOrNothing, back, navigate, now, screen, stop, update, when } from '../../../authoring';
import { me } from '../../schema';
import { qrPayload } from '../../settings';
import { waitingPage } from '../shared/animationPage';
import { isTooEarlyForStamp } from '../shared/gates';

/** Writes over the code that was scanned, so that it gives one stamp only. */
const usedUp = { QRコードデータ: 'n' };

const grant = [
  allOrNothing(
    update(me, {
      スタンプ利用数: me.スタンプ利用数.plus(1),
      スタンプ最終利用日: now,
      来店数: me.来店数.plus(1),
      月間来店数: me.月間来店数.plus(1),
      ポイント数: me.ポイント数.plus(10),
      ...usedUp,
    }),
  ),
  navigate('Complete'),
];

const grantOnce = [
  when(me.QRコードデータ.isNot(qrPayload), [back, stop]),
  when(me.管理者, [grant, stop]),
  when(isTooEarlyForStamp, [back, update(me, usedUp), stop]),
  // The service asks again: another phone of the member may use the same scan at this moment.
  when(me.QRコードデータ.is(qrPayload), grant),
];

export default screen('Wait', { centred: true, onVisit: grantOnce }, () => waitingPage());
