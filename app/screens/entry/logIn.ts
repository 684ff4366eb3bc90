import { label, logInForm, navigate, screen, sendForgottenPassword } from '../../../authoring';
import { Users } from '../../schema';
import { titleBar } from '../shared/bars';
import { credentials } from './credentials';
import { entryTabs } from './entryTabs';

export default screen('ログイン', () => [
  titleBar('ログイン'),
  entryTabs('ログイン'),
  logInForm(Users, { fields: credentials, submit: 'ログイン', next: navigate('ホーム') }),
  label('パスワードを忘れた方はこちら', {
    fontSize: 12,
    fontWeight: 500,
    textAlignment: 'center',
    tap: sendForgottenPassword,
  }),
]);
