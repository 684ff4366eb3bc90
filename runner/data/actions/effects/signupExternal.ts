import { enterExternally } from '../enterExternally';

export const signupExternal = enterExternally('signup');
