import { forgotPassword, logInForm, navigate, screen } from '../../../authoring';
import { Users } from '../../schema';
import { titleBar } from '../shared/bars';
import { textLink } from '../shared/textLink';
import { credentials } from './credentials';
import { entryTabs } from './entryTabs';

export default screen('ログイン', () => [
  titleBar('ログイン'),
  entryTabs('ログイン'),
  logInForm(Users, {
    above: 24,
    fields: credentials,
    submit: 'ログイン',
    submitLook: { borderRadius: 0 },
    next: navigate('ホーム'),
  }),
  textLink('パスワードを忘れた方はこちら', forgotPassword, { fontSize: 12, fontWeight: 500 }),
]);
