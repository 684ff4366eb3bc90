import { back, button, label, lottie, navigate, screen } from '../../../authoring';
import { card } from '../shared/popUp';

const centred = { fontWeight: '700', textAlignment: 'center' } as const;

export default screen('Lottery Miss', { centred: true }, () =>
  card([
    label('ハズレ', {
      ...centred,
      headingLevel: 1,
      fontSize: 38,
      color: 'rgba(98, 157, 170, 1)',
      tap: back,
    }),
    lottie('lotteryMissed', { width: 292, animation: { loop: true, show: true } }),
    label('残念！ハズレです！\nまた来月チャレンジできます！', { ...centred, fontSize: 16 }),
    button('戻る', navigate('ホーム'), { primaryColor: '@text' }),
  ]),
);
