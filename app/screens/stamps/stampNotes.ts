import { label, screen } from '../../../authoring';
import { closableCard, popUp } from '../shared/popUp';

const color = 'rgba(90, 90, 90, 1)';

const rule = `同じスタンプ特典を同時に保持する事はできません。
例えば、スタンプ１週目にスタンプ５個特典をゲットし、２週目のスタンプ５個特典の時に、１週目でゲットしたスタンプ５個特典をまだ使用していなかった場合、２週目のスタンプ５個特典は得ることはできません。`;

export default screen('スタンプ注意事項', popUp, () =>
  closableCard([
    label('スタンプ注意事項', { headingLevel: 1, color, fontSize: 20, textAlignment: 'center' }),
    label(rule, { color, fontSize: 18 }),
  ]),
);
