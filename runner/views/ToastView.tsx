import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { Icon } from '../../ui/icons/Icon';
import { textStyles } from '../branding/styles';
import { useAppContext } from '../context/appContext';
import { useStoreState } from '../context/useStoreState';
import type { ToastMessage } from '../data/store/state';
import { getCurrentToast, removeToast } from '../data/store/toasts';
import { AnimatedLayer } from './AnimatedLayer';
import { IN_PLACE, UNSEEN } from './animatedLayerProps';

const FADE = 500;
const HOLD = 5000;
const FADE_ON_TAP = 250;

export function ToastView() {
  const toast = useStoreState(getCurrentToast);
  return toast && <Toast toast={toast} />;
}

/** A toast that replaces another one takes over its place and has its own full time. */
function Toast({ toast: { id, body, hasWorked } }: { readonly toast: ToastMessage }) {
  const { dispatch } = useAppContext().getStore();
  const [dismissal, setDismissal] = useState<{ readonly id: number; readonly duration: number }>();
  const leaving = dismissal?.id === id;

  useEffect(() => {
    const hold = setTimeout(() => setDismissal({ id, duration: FADE }), FADE + HOLD);
    return () => clearTimeout(hold);
  }, [id]);

  return (
    <AnimatedLayer
      place={leaving ? UNSEEN : IN_PLACE}
      from={UNSEEN}
      duration={leaving ? dismissal.duration : FADE}
      onArrive={() => leaving && dispatch(removeToast())}
      style={styles.place}
    >
      <Pressable
        style={styles.toast}
        role="alert"
        accessibilityLiveRegion="polite"
        onPress={() => setDismissal({ id, duration: FADE_ON_TAP })}
      >
        <Icon name={hasWorked ? 'check-circle' : 'error-outline'} size={28} color="#eee" />
        <Text style={styles.body}>{body}</Text>
      </Pressable>
    </AnimatedLayer>
  );
}

const styles = StyleSheet.create({
  place: { margin: 12 },
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 14,
    gap: 9,
    borderRadius: 6,
    backgroundColor: '#333',
  },
  body: { ...textStyles({ fontSize: 14, color: '#eee' }), flexShrink: 1 },
});
