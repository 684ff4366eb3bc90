import { useCallback, useEffect, useRef } from 'react';
import { useAppContext } from '../context/appContext';
import { later } from '../data/pure/schedule';
import { registerDevice } from '../data/services/pushDevices';
import { getAuthenticated } from '../data/store/auth';
import { showNotification } from '../data/store/notifications';
import type { Route } from '../definition/action';
import { push, type PushListeners } from '../device/push';
import { getPushedRoute } from './getPushedRoute';

/** Receives pushes for as long as the app runs; answers with the way to ask for the device's push token. */
export function usePushMessages(open: (route: Route) => void): () => string | undefined {
  const { getStore, getApp, getNotificationsURL, isPreviewer, host } = useAppContext();
  const deviceId = useRef(host.deviceId);

  useEffect(() => {
    const store = getStore();
    const register = () => {
      // Who logs in later is registered then.
      if (getAuthenticated(store.getState(), getApp().datasources))
        void store.dispatch(
          registerDevice({ getApp, getNotificationsURL, getDeviceId: () => deviceId.current, isPreviewer }),
        );
    };
    let stopWaiting = () => {};
    const onToken = (token: string) => {
      deviceId.current = token;
      stopWaiting = later(register);
    };
    if (host.skipNotifications) {
      if (host.deviceId) onToken(host.deviceId);
      return () => stopWaiting();
    }
    const listeners: PushListeners = {
      onToken,
      onReceived({ title, body, payload }) {
        const route = getPushedRoute(payload);
        if (route) store.dispatch(showNotification({ title, body }, route));
      },
      onOpened({ payload }) {
        const route = getPushedRoute(payload);
        if (route) open(route);
      },
    };
    const stopListening = push.listen(listeners, host.webNotificationConfig);
    return () => {
      stopListening();
      stopWaiting();
    };
  }, [getStore, getApp, getNotificationsURL, host, isPreviewer, open]);

  return useCallback(() => deviceId.current, []);
}
