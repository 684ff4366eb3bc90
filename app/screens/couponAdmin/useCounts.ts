import { all, image, label, list, not, screen, when } from '../../../authoring';
import { me, クーポン } from '../../schema';
import { titleBar } from '../shared/bars';
import { couponCard } from '../shared/couponCard';

const white = { color: '#ffffff', textAlignment: 'center' } as const;
const count = { ...white, fontSize: 20, fontWeight: '700' } as const;

export default screen('クーポン利用回数', { access: me.管理者, background: '@primary' }, () => [
  titleBar('クーポン利用回数'),
  list(
    all(クーポン).paged,
    ({ 利用回数, 画像, タイトル, 有効期限, 期限なし }) =>
      couponCard({
        request: [
          label('クーポン利用回数', { ...white, fontSize: 12 }),
          when(利用回数.isFilled, label(利用回数.withCommas, count)),
          when(利用回数.isEmpty, label('0', count)),
        ],
        picture: image(画像, { height: 293, placeholder: 'couponEditPlaceholder' }),
        title: タイトル,
        expiry: [when(not(期限なし), label([有効期限.fromNow, 'まで有効'])), when(期限なし, label('なし'))],
      }),
    { gap: 16 },
  ),
]);
