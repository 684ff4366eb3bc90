import { back, editForm, screen } from '../../../authoring';
import { me } from '../../schema';
import { signIn } from '../shared/gates';
import { card, popUp } from '../shared/popUp';

export default screen('プロフィール設定', popUp, () =>
  card(
    editForm(me, {
      fields: { ユーザー名: { label: 'ユーザー名（必須）' }, アイコン: { label: 'アイコン' } },
      submit: '保存',
      next: [signIn, back],
    }),
  ),
);
