import {
  actionArgument,
  askForPushPermission,
  back,
  label,
  navigate,
  qrCodeScanner,
  screen,
  stop,
  update,
  when,
} from '../../../authoring';
import { me } from '../../schema';
import { qrPayload } from '../../settings';
import { isTooEarlyForStamp, signIn } from '../shared/gates';
import { red } from '../shared/red';
import { textLink } from '../shared/textLink';
import { turnBackIfTooEarly } from './turnBackIfTooEarly';

const isOtherCode = actionArgument().isNot(qrPayload);
const toStamp = [update(me, { QRコードデータ: qrPayload }), navigate('Wait')];

export default screen('  カメラ通常', { onVisit: [askForPushPermission, turnBackIfTooEarly] }, () => [
  qrCodeScanner({
    above: 0,
    height: 520,
    useActions: [
      signIn,
      when(isOtherCode, [navigate('wrong qr'), stop]),
      when(me.管理者, [toStamp, stop]),
      // The visit turns them back as soon as it has all its data.
      when(isTooEarlyForStamp, stop),
      toStamp,
    ],
  }),
  textLink('キャンセル', back, { fontSize: 16, fontWeight: 500 }),
  label('カメラが起動しない場合は一度前の画面に戻ってください。', {
    width: 204,
    color: red,
  }),
]);
