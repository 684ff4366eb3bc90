import type { Push, PushMessage } from './contracts/push';
import { deviceId } from './deviceId';

export type * from './contracts/push';

/** No push service reaches a page by itself: messages are posted to its window. */
interface PostedPush {
  readonly push: PushMessage;
  /** The person has opened it already. */
  readonly opened?: boolean;
}

export const push: Push = {
  listen({ onToken, onReceived, onOpened }) {
    const receive = ({ origin, data }: MessageEvent<unknown>) => {
      if (origin !== window.location.origin || !isPostedPush(data)) return;
      if (data.opened) onOpened(data.push);
      else onReceived(data.push);
    };
    window.addEventListener('message', receive);
    void deviceId().then(onToken);
    return () => window.removeEventListener('message', receive);
  },

  requestPermission: async () =>
    'Notification' in window && (await Notification.requestPermission()) === 'granted',
};

const isPostedPush = (data: unknown): data is PostedPush =>
  typeof data === 'object' && data !== null && 'push' in data;
