import type { ActionType } from '../../definition/action';
import type { Effect } from './effect';
import { authenticate } from './effects/authenticate';
import { authenticateApi } from './effects/authenticateApi';
import { authenticateExternal } from './effects/authenticateExternal';
import { callApi } from './effects/callApi';
import { createAssociation } from './effects/createAssociation';
import { createObject } from './effects/createObject';
import { custom } from './effects/custom';
import { deleteAssociation } from './effects/deleteAssociation';
import { deleteObject } from './effects/deleteObject';
import { externalLink } from './effects/externalLink';
import { forgotPassword } from './effects/forgotPassword';
import { locationPermission } from './effects/locationPermission';
import { logout } from './effects/logout';
import { navigate } from './effects/navigate';
import { notificationPermission } from './effects/notificationPermission';
import { pause } from './effects/pause';
import { pushNotification } from './effects/pushNotification';
import { setInputValue } from './effects/setInputValue';
import { share } from './effects/share';
import { signup } from './effects/signup';
import { signupApi } from './effects/signupApi';
import { signupExternal } from './effects/signupExternal';
import { stop } from './effects/stop';
import { tell } from './effects/tell';
import { updateObject } from './effects/updateObject';

/** What each type of action does. */
export const effectTable: { readonly [T in ActionType]: Effect<T> } = {
  createObject,
  updateObject,
  deleteObject,
  createAssociation,
  deleteAssociation,
  navigate,
  externalLink,
  authenticate,
  signup,
  logout,
  forgotPassword,
  authenticateExternal,
  signupExternal,
  authenticateApi,
  signupApi,
  callApi,
  custom,
  pushNotification,
  notificationPermission,
  locationPermission,
  setInputValue,
  share,
  pause,
  tell,
  stop,
};
