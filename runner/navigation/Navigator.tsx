import { useCallback, useEffect } from 'react';
import { useAppContext } from '../context/appContext';
import { parseURL, type LinkedScreen } from '../data/services/links';
import { TARGET_RESET_PASSWORD, type Route } from '../definition/action';
import { links } from '../device/links';
import { NotificationBanner } from '../views/NotificationBanner';
import { RouteLayers } from './RouteLayers';
import { openLink, openPush, arrive, start } from './routeStack';
import { useDroppedDrafts } from './useDroppedDrafts';
import { useNavigation } from './useNavigation';
import { usePushMessages } from './usePushMessages';

interface Props {
  readonly firstScreen: string;
  /** The link that opened the app. */
  readonly openedBy: LinkedScreen;
}

/** Owns the open routes: every way into a screen ends here. */
export function Navigator({ firstScreen, openedBy }: Props) {
  const { getStore, host } = useAppContext();
  const store = getStore();
  const { navigation, open, change } = useNavigation(() => {
    const first = start(firstScreen);
    return openLink(host.initialRoute ? openPush(first, host.initialRoute) : first, openedBy, firstScreen);
  });

  useDroppedDrafts(navigation);

  const openPushed = useCallback((route: Route) => change(now => openPush(now, route)), [change]);
  const getDeviceId = usePushMessages(openPushed);

  useEffect(
    () => links.onOpened(address => change(now => openLink(now, parseURL(address), firstScreen))),
    [change, firstScreen],
  );

  const onSettle = () => {
    change(arrive);
    if (store.getState().auth.userUsedTemporaryLogin)
      open({ target: TARGET_RESET_PASSWORD, transition: 'TRANSITION_MODAL' });
  };

  return (
    <>
      <RouteLayers
        navigation={navigation}
        onSettle={onSettle}
        open={open}
        change={change}
        firstScreen={firstScreen}
        getDeviceId={getDeviceId}
      />
      <NotificationBanner onOpen={openPushed} />
    </>
  );
}
