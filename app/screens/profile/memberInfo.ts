import { all, editForm, screen, tell, when } from '../../../authoring';
import { me, 店舗情報 } from '../../schema';
import { titleBar } from '../shared/bars';
import { signIn } from '../shared/gates';
import { page } from '../shared/pages';
import { isMember } from '../shared/people';
import { profileFields } from '../shared/profileFields';

const { 性別, 年代, 職業, 利用店舗 } = profileFields;

export default screen('会員情報を編集', page, () => [
  titleBar('会員情報を編集'),
  editForm(me, {
    fields: {
      性別,
      年代,
      職業,
      利用店舗: { ...利用店舗, label: '店舗情報', choices: all(店舗情報) },
      Email: { label: 'Email', placeholder: 'Enter email...', required: true },
    },
    submit: '保存',
    next: [signIn, when(isMember, tell('保存しました。'))],
  }),
]);
