import type { ActionType } from '../../definition/action';
import type { Effect } from './effect';
import { askForNewPassword } from './effects/askForNewPassword';
import { askForPushPermission } from './effects/askForPushPermission';
import { callApi } from './effects/callApi';
import { addRelation, removeRelation } from './effects/changeRelation';
import { createRecord } from './effects/createRecord';
import { deleteRecord } from './effects/deleteRecord';
import { locate } from './effects/locate';
import { logIn } from './effects/logIn';
import { logInExternally, signUpExternally } from './effects/logInExternally';
import { logInThroughApi, signUpThroughApi } from './effects/logInThroughApi';
import { logOut } from './effects/logOut';
import { navigate } from './effects/navigate';
import { openAddress } from './effects/openAddress';
import { runCustomAction } from './effects/runCustomAction';
import { sendPush } from './effects/sendPush';
import { setInputValue } from './effects/setInputValue';
import { share } from './effects/share';
import { signUp } from './effects/signUp';
import { updateRecord } from './effects/updateRecord';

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
