import { useCallback, useEffect, useMemo, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { OverlayHost } from './context/overlay';
import { LayoutGuidesProvider } from './context/layoutGuides';
import { useAppContext } from './context/appContext';
import { parseURL, type LinkedScreen } from './data/services/links';
import { restartSession } from './data/services/sessions';
import { getAuthenticated } from './data/store/auth';
import { links } from './device/links';
import type { Insets } from './device/contracts/windowView';
import { WindowView } from './device/WindowView';
import { Navigator } from './navigation/Navigator';
import { LoadingView } from './views/LoadingView';
import { ToastView } from './views/ToastView';
import { useStoreState } from './context/useStoreState';

interface Props {
  /** The store holds again what the device kept of it. */
  readonly isRestored: boolean;
}

/** Finds out who is signed in and which link opened the app, then leaves the window to the navigator. */
export function Runner({ isRestored }: Props) {
  const { getApp, getStore, host } = useAppContext();
  const { datasources, launchComponentId, authComponentId = launchComponentId } = getApp();
  const authenticated = useStoreState(state => getAuthenticated(state, datasources));
  const [openedBy, setOpenedBy] = useState<LinkedScreen>();
  const [top, setTop] = useState(0);
  const [bottom, setBottom] = useState(0);
  const layoutGuides = useMemo(() => ({ top, bottom: 0, ...host.layoutGuides }), [host, top]);

  const onInsets = useCallback((insets: Insets) => {
    setTop(insets.top);
    setBottom(insets.bottom);
  }, []);

  useEffect(() => {
    getStore().dispatch(restartSession());
    void links.openedBy().then(address => setOpenedBy(parseURL(address)));
  }, [getStore]);

  return (
    // The window ends above the system's own bar, so that tab bars stay free.
    <WindowView
      onInsets={onInsets}
      style={{
        ...styles.window,
        maxWidth: host.maxWidth,
        paddingBottom: bottom,
        marginBottom: host.marginBottom,
      }}
    >
      <OverlayHost>
        {!isRestored || authenticated === null || !openedBy ? (
          <LoadingView />
        ) : (
          <LayoutGuidesProvider value={layoutGuides}>
            <Navigator
              firstScreen={authenticated ? launchComponentId : authComponentId}
              openedBy={openedBy}
            />
          </LayoutGuidesProvider>
        )}
      </OverlayHost>
      <KeyboardAvoidingView behavior="padding" style={[styles.toasts, { bottom: bottom + 12 }]}>
        <ToastView />
      </KeyboardAvoidingView>
    </WindowView>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, width: '100%', marginHorizontal: 'auto' },
  toasts: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
});
