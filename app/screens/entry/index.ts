import cannotRestore from './cannotRestore';
import introduction1 from './introduction1';
import introduction2 from './introduction2';
import introduction3 from './introduction3';
import logIn from './logIn';
import logOut from './logOut';
import privacyPolicy from './privacyPolicy';
import signInPrompt from './signInPrompt';
import signUp from './signUp';
import termsOfUse from './termsOfUse';
import withdrawal from './withdrawal';

export const entry = [
  introduction1,
  introduction2,
  introduction3,
  signUp,
  logIn,
  signInPrompt,
  logOut,
  withdrawal,
  cannotRestore,
  termsOfUse,
  privacyPolicy,
];
