import { all, back, button, image, list, navigate, now, screen, when } from '../../../authoring';
import { me, 認証コード } from '../../schema';
import { card, popUp } from '../shared/popUp';

export default screen('ポイントゲット！', popUp, () =>
  card([
    list(all(認証コード).paged, code => image(code.ポイントゲット用画像, { height: 400, fit: 'contain' })),
    button(
      'QRを読み取る',
      [
        when(me.管理者, navigate('カメラ通常')),
        when(now.plusHours(-12).isBefore(me.スタンプ最終利用日), navigate('スタンプアラート', 'modal')),
        navigate('カメラ通常', 'slideUp'),
      ],
      { icon: 'qr-code-2' },
    ),
    button('戻る', back, { primaryColor: '#a5a4a4', contrastColor: '@text' }),
  ]),
);
