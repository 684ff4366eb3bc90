import type { Notification, NotificationResponse } from 'expo-notifications';
import type { Push, PushListeners, PushMessage } from './contracts/push';

export type * from './contracts/push';

/** Loading it already starts native code, which is missing where push messages can't arrive. */
const loadNotifications = () => import('expo-notifications');
type Notifications = Awaited<ReturnType<typeof loadNotifications>>;

/** Each page asks for it, and Android would put the question again after a first no. */
let permission: Promise<boolean> | undefined;

const silent = {
  shouldShowBanner: false,
  shouldShowList: false,
  shouldPlaySound: false,
  shouldSetBadge: false,
};

export const push: Push = {
  listen(listeners) {
    const listening = loadNotifications()
      .then(notifications => subscribe(notifications, listeners))
      .catch((error: unknown) => {
        console.warn('Push messages are not available:', error);
        return [];
      });
    return () => void listening.then(subscriptions => subscriptions.forEach(each => each.remove()));
  },

  requestPermission: () => (permission ??= askForPermission()),
};

async function askForPermission(): Promise<boolean> {
  try {
    const notifications = await loadNotifications();
    // Android only asks once the app has a channel.
    await notifications.setNotificationChannelAsync('default', {
      name: 'Notifications',
      importance: notifications.AndroidImportance.HIGH,
    });
    return (await notifications.requestPermissionsAsync()).granted;
  } catch (error) {
    console.warn('Push permission could not be asked for:', error);
    return false;
  }
}

function subscribe(notifications: Notifications, { onToken, onReceived, onOpened }: PushListeners) {
  notifications.setNotificationHandler({ handleNotification: async () => silent });

  // The message that started the app can come both ways.
  let lastOpened = '';
  const open = ({ notification }: NotificationResponse) => {
    if (notification.request.identifier === lastOpened) return;
    lastOpened = notification.request.identifier;
    notifications.clearLastNotificationResponse();
    onOpened(messageOf(notification));
  };
  const subscriptions = [
    notifications.addPushTokenListener(({ data }) => onToken(String(data))),
    notifications.addNotificationReceivedListener(notification => onReceived(messageOf(notification))),
    notifications.addNotificationResponseReceivedListener(open),
  ];
  const starter = notifications.getLastNotificationResponse();
  if (starter) open(starter);

  notifications.getDevicePushTokenAsync().then(
    ({ data }) => onToken(String(data)),
    (error: unknown) => console.warn('No push token:', error),
  );
  return subscriptions;
}

function messageOf({ request: { content, trigger } }: Notification): PushMessage {
  const sent = trigger && 'remoteMessage' in trigger ? trigger.remoteMessage?.data : undefined;
  return {
    title: content.title ?? '',
    body: content.body ?? '',
    payload: unpacked({ ...sent, ...content.data }),
  };
}

/** Android's push service carries texts only: records travel as JSON. */
function unpacked(data: Readonly<Record<string, unknown>>): Record<string, unknown> {
  return Object.fromEntries(Object.entries(data).map(([key, value]) => [key, recordIn(value) ?? value]));
}

function recordIn(value: unknown): unknown {
  if (typeof value !== 'string' || !value.startsWith('{')) return null;
  try {
    return JSON.parse(value);
  } catch {
    return null;
  }
}
