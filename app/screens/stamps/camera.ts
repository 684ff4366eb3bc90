import {
  actionArgument,
  askForPushPermission,
  back,
  label,
  navigate,
  qrCodeScanner,
  screen,
  update,
  when,
} from '../../../authoring';
import { me } from '../../schema';
import { qrPayload } from '../../settings';
import { signIn } from '../shared/gates';
import { textLink } from '../shared/textLink';
import { turnBackIfTooEarly } from './turnBackIfTooEarly';

const isShopCode = actionArgument().is(qrPayload);

export default screen('  カメラ通常', { onVisit: [askForPushPermission, turnBackIfTooEarly] }, () => [
  qrCodeScanner({
    above: 0,
    height: 520,
    useActions: [
      signIn,
      when(isShopCode, [update(me, { QRコードデータ: qrPayload }), navigate('Wait')]),
      navigate('wrong qr'),
    ],
  }),
  textLink('キャンセル', back, { fontSize: 16, fontWeight: 500 }),
  label('カメラが起動しない場合は一度前の画面に戻ってください。', {
    width: 204,
    color: 'rgba(255, 0, 0, 1)',
  }),
]);
