import { editForm, label, navigate, screen } from '../../../authoring';
import { me } from '../../schema';
import { titleBar } from '../shared/bars';
import { profileFields } from '../shared/profileFields';

export default screen('プロフィール入力', () => [
  titleBar('プロフィールを入力', { arrow: null, titleWeight: '500' }),
  label('プロフィールを入力して頂くと、\n初回特別クーポンが貰えます！', {
    above: 24,
    side: 8,
    fontSize: 20,
    fontWeight: '700',
    textAlignment: 'center',
  }),
  editForm(me, {
    above: 24,
    fields: profileFields,
    hidden: { 登録フォーム: true },
    submit: '初回限定クーポンを貰う',
    next: navigate('クーポン'),
  }),
]);
