import { navigate, when } from '../../../authoring';
import { isVisitor } from '../shared/people';
import { banner } from './banner';

/** Invites visitors to log in. */
export const logInBanner = when(
  isVisitor,
  banner('loginBanner', { accessibleName: 'ログインはこちら', tap: navigate('ログイン', 'modal') }),
);
