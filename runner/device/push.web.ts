import type { Push, PushMessage } from './contracts/push';
import { deviceId } from './deviceId';

export type * from './contracts/push';

/** No push service reaches a page by itself: whatever holds the page hands messages in by `postMessage`. */
interface HandedIn {
  readonly push: PushMessage;
  /** The person has opened it already. */
  readonly opened?: boolean;
}

export const push: Push = {
  listen({ onToken, onReceived, onOpened }) {
    const takeIn = ({ origin, data }: MessageEvent<unknown>) => {
      if (origin !== window.location.origin || !isHandedIn(data)) return;
      if (data.opened) onOpened(data.push);
      else onReceived(data.push);
    };
    window.addEventListener('message', takeIn);
    void deviceId().then(onToken);
    return () => window.removeEventListener('message', takeIn);
  },

  requestPermission: async () =>
    'Notification' in window && (await Notification.requestPermission()) === 'granted',
};

const isHandedIn = (data: unknown): data is HandedIn =>
  typeof data === 'object' && data !== null && 'push' in data;
