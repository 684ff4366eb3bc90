import { Dimensions } from 'react-native';
import type { ActionItem } from '../../definition/action';
import type { AppDefinition } from '../../definition/app';
import type { StoredRecord } from '../../definition/record';
import type { ScreenComponent } from '../../definition/screen';
import { joinURL } from '../pure/addresses';
import { getDeviceType } from '../pure/getDeviceType';
import { isRecord } from '../pure/recordPaths';
import { later } from '../pure/schedule';
import { getPayload } from '../pure/tokenPayload';
import type { FetchMeta } from '../store/data';
import type { DataDevice, Fulfilled, FunctionAction } from '../store/dispatch';
import type { Reactions } from '../store/reactions';
import { request } from './request';
import { getSessionToken } from './tokenCache';
import { fulfilled } from '../store/asyncEvents';

let baseURL = '';

/** Names the analytics service. Until then nothing is sent to it. */
export function initAnalytics(url: string) {
  baseURL = url;
}

/** Failures are ignored: the app doesn't depend on this service. */
async function post(path: 'events' | 'users', body: object) {
  if (baseURL) await request({ url: joinURL(baseURL, path), method: 'post', body });
}

interface Runner {
  readonly getApp: () => AppDefinition;
  readonly getComponent: () => ScreenComponent | undefined;
  readonly appVersion: string;
  readonly disableAnalytics: boolean;
}

/** Counts an action that a member has used, once the work at hand is done. */
export const logEvent =
  (
    event: string,
    action: ActionItem,
    { getApp, getComponent, appVersion, disableAnalytics }: Runner,
  ): FunctionAction<void> =>
  (_dispatch, _getState, { deviceFacts }) => {
    if (disableAnalytics) return;
    const app = getApp();
    const target = action.actionType === 'navigate' ? app.components[action.options.target] : undefined;
    const isWayBack = action.actionType === 'navigate' && !target;
    const body = {
      appId: app.id,
      userId: getPayload(getSessionToken(app))?.userId,
      event: isWayBack ? 'Link Back' : event,
      metadata: {
        Screen: getComponent()?.name,
        'Target Screen': target?.name,
        appVersion: appVersion || undefined,
        platform: platformOf(deviceFacts),
        ...getWindow(),
        afterAppActions: true,
      },
    };
    const tell = () => void post('events', body);
    // Any other action may end in another page.
    if (action.actionType === 'navigate') later(tell);
    else setTimeout(tell, 0);
  };

const platformOf = ({ platform, isPWA }: DataDevice['deviceFacts']) =>
  platform === 'web' && isPWA() ? 'web-pwa' : platform;

function getWindow() {
  const { width, height } = Dimensions.get('window');
  return { windowSize: { width, height }, device: getDeviceType(width) };
}

/** Tells the service who the member is. */
const identifyUser = (appId: string, { id, name, email }: StoredRecord) =>
  post('users', { appId, name, email, userId: id });

/** Tells the service who the member is whenever the app has fetched the member's own record. */
export const identifyMember: Reactions = {
  [fulfilled('FETCH_OBJECT')]: ({ payload, meta }: Fulfilled<FetchMeta>) => {
    if (meta.isCurrentUser && isRecord(payload))
      later(() => void identifyUser(meta.appId, payload as StoredRecord));
  },
};
