import { image, navigate, when } from '../../../authoring';
import { isVisitor } from '../shared/people';

/** Invites visitors to log in. */
export const logInBanner = when(
  isVisitor,
  image('loginBanner', {
    fit: 'contain',
    accessibleName: 'ログインはこちら',
    tap: navigate('ログイン', 'modal'),
  }),
);
