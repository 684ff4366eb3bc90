import { button, image, label, navigate, routeRecord, row, screen, when } from '../../../authoring';
import { クーポン } from '../../schema';
import { card, popUp } from '../shared/popUp';

const coupon = routeRecord(クーポン);

export default screen('クーポンに交換しました', popUp, () =>
  card([
    label('クーポンに交換しました', { headingLevel: 1, fontSize: 20, fontWeight: '700' }),
    when(coupon.画像.isFilled, image(coupon.画像, { fit: 'contain', borderRadius: 8 })),
    row([
      button('続けて交換する', navigate('クーポンに交換'), { type: 'outlined' }),
      button('クーポン一覧', navigate('クーポン', 'floatUp')),
    ]),
  ]),
);
