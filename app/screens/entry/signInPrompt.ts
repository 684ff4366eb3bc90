import { back, button, label, navigate, row, screen } from '../../../authoring';
import { card, popUp } from '../shared/popUp';

export default screen('サインインが必要です', popUp, () =>
  card(
    [
      label('サインインが必要です', { headingLevel: 1, fontSize: 24, color: 'rgba(0, 0, 0, 1)' }),
      label('この機能を使用するには、サインインしてください。', {
        fontSize: 14,
        fontWeight: '300',
        color: 'rgba(94, 94, 94, 1)',
        // The first line ends with the comma.
        width: 180,
        align: 'left',
      }),
      row([
        button('閉じる', back, { type: 'outlined', primaryColor: '@text' }),
        button('サインイン', navigate('新規登録')),
      ]),
    ],
    { rounded: true },
  ),
);
