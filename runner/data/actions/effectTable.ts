import type { ActionType } from '../../definition/action';
import type { Effect } from './effect';
import { askForNewPassword } from './effects/forgotPassword';
import { askForPushPermission } from './effects/notificationPermission';
import { callApi } from './effects/callApi';
import { addRelation, removeRelation } from './effects/changeRelation';
import { createRecord } from './effects/createObject';
import { deleteRecord } from './effects/deleteObject';
import { locate } from './effects/locationPermission';
import { logIn } from './effects/authenticate';
import { logInExternally, signUpExternally } from './effects/logInExternally';
import { logInThroughApi, signUpThroughApi } from './effects/logInThroughApi';
import { logOut } from './effects/logout';
import { navigate } from './effects/navigate';
import { openAddress } from './effects/externalLink';
import { runCustomAction } from './effects/custom';
import { sendPush } from './effects/pushNotification';
import { setInputValue } from './effects/setInputValue';
import { share } from './effects/share';
import { signUp } from './effects/signup';
import { updateRecord } from './effects/updateObject';

export const effectTable: { readonly [T in ActionType]: Effect<T> } = {
  createObject: createRecord,
  updateObject: updateRecord,
  deleteObject: deleteRecord,
  createAssociation: addRelation,
  deleteAssociation: removeRelation,
  navigate,
  externalLink: openAddress,
  authenticate: logIn,
  signup: signUp,
  logout: logOut,
  forgotPassword: askForNewPassword,
  authenticateExternal: logInExternally,
  signupExternal: signUpExternally,
  authenticateApi: logInThroughApi,
  signupApi: signUpThroughApi,
  callApi,
  custom: runCustomAction,
  pushNotification: sendPush,
  notificationPermission: askForPushPermission,
  locationPermission: locate,
  setInputValue,
  share,
};
