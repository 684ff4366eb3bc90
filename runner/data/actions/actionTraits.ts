import type { ActionItem, ActionType } from '../../definition/action';

interface Traits {
  /** Under which name the analytics service counts it. */
  readonly event: string;
  /** It may change what a screen shows. */
  readonly changesData?: true;
  /** After it the list goes on in another session. */
  readonly changesSession?: true;
  /** The inputs that it reads are cleared afterwards, or those alone that hold a password or a code. */
  readonly clearsInputs?: 'all' | 'secrets';
  /** Nobody waits for it. */
  readonly isInstant?: true;
  /** It leads to another page, which the service can forbid. */
  readonly mayBeBlocked?: true;
}

const table: { readonly [T in ActionType]: Traits } = {
  createObject: { event: 'Create', changesData: true, clearsInputs: 'all' },
  updateObject: { event: 'Update', changesData: true, clearsInputs: 'secrets' },
  deleteObject: { event: 'Delete', changesData: true },
  createAssociation: { event: 'createAssociation', changesData: true },
  deleteAssociation: { event: 'deleteAssociation', changesData: true },
  navigate: { event: 'Link', isInstant: true, mayBeBlocked: true },
  externalLink: { event: 'External Link', isInstant: true, mayBeBlocked: true },
  authenticate: { event: 'Log In', changesData: true, changesSession: true, clearsInputs: 'all' },
  signup: { event: 'Sign Up', changesData: true, changesSession: true, clearsInputs: 'all' },
  logout: { event: 'Log Out', changesData: true, changesSession: true },
  forgotPassword: { event: 'Forgot Password' },
  authenticateExternal: { event: 'authenticateExternal', changesSession: true },
  signupExternal: { event: 'signupExternal', changesSession: true },
  authenticateApi: { event: 'authenticateApi', changesSession: true },
  signupApi: { event: 'signupApi', changesSession: true },
  callApi: { event: 'callApi' },
  custom: { event: 'custom', changesData: true },
  pushNotification: { event: 'Push Notification' },
  notificationPermission: { event: 'Notification Permission' },
  locationPermission: { event: 'locationPermission' },
  setInputValue: { event: 'setInputValue', changesData: true },
  share: { event: 'share' },
  pause: { event: 'pause' },
  tell: { event: 'tell', isInstant: true },
  stop: { event: 'stop', isInstant: true },
};

/** What kind of action it is. An app may hold types that this runner doesn't know. */
export const getTraits = ({ actionType }: ActionItem): Traits =>
  Object.hasOwn(table, actionType) ? table[actionType] : { event: actionType };
