import { enterExternally } from '../enterExternally';

export const authenticateExternal = enterExternally('login');
