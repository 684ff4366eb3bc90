/*
 * Draws the raised alerts in the browser, one at a time. The host subscribes to the queue and
 * shows its first alert; a button, a tap beside the card, the browser's back or the dialog's own
 * closing ends in that alert's `close`. This takes the alert out of the queue and answers whoever
 * raised it, and the host draws the next one or nothing. `close` may run twice for one alert: the
 * later call finds nothing to remove and an answer already given.
 */
import {
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
  type CSSProperties,
} from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { alertOnShow, onAlertChange, type RaisedAlert } from './alertQueue';
import { stepBackFirst } from './backButton';
import type { AlertHost as Host, AlertHostProps } from './contracts/alerts';

export const AlertHost: Host = look => {
  const alert = useSyncExternalStore(onAlertChange, alertOnShow);
  // The id as key gives each alert a new dialog, so opening time, resting buttons and effects
  // start over instead of carrying on from the alert before.
  return alert && <AlertDialog key={alert.id} alert={alert} {...look} />;
};

/** In milliseconds after opening: a tap beside the alert was still meant for the page, and closes nothing. */
const IGNORE_TAPS_FOR = 500;
/** The second tap of a double tap must not choose what nobody has read. */
const BUTTONS_REST_FOR = 300;

interface Props extends AlertHostProps {
  readonly alert: RaisedAlert;
}

/** The browser's own modal dialog lies above everything, holds the focus and gives it back. */
function AlertDialog({ alert: { title, message, buttons, close }, fontFamily }: Props) {
  const ref = useRef<HTMLDialogElement>(null);
  const openedAt = useRef(0);
  const id = useId();
  // Checked in `onPress` as well as through the style, since `pointerEvents` stops pointers but
  // not the keyboard.
  const [areResting, setResting] = useState(true);

  useLayoutEffect(() => {
    const dialog = ref.current;
    openedAt.current = performance.now();
    dialog?.showModal();
    dialog?.animate([{ opacity: 0 }, { opacity: 1 }], 150);
    return () => dialog?.close();
  }, []);
  // Gives the open alert a history entry of its own; the cleanup gives it up once the alert is
  // gone.
  useLayoutEffect(() => stepBackFirst(() => close(null)), [close]);
  useEffect(() => {
    const timer = setTimeout(() => setResting(false), BUTTONS_REST_FOR);
    return () => clearTimeout(timer);
  }, []);

  return (
    <dialog
      ref={ref}
      role="alertdialog"
      aria-labelledby={`${id}title`}
      aria-describedby={message ? `${id}message` : undefined}
      style={dimmedPage}
      onClick={event => {
        // The dialog fills the page, so a tap outside the card has the dialog itself as its
        // target. After 400 ms it is ignored, after 600 ms it closes with null.
        const isBeside = event.target === event.currentTarget;
        if (isBeside && performance.now() - openedAt.current > IGNORE_TAPS_FOR) close(null);
      }}
      // In development React closes it and opens it again, before this is heard.
      onClose={event => !event.currentTarget.open && close(null)}
    >
      <View style={styles.card}>
        <Text id={`${id}title`} style={[styles.title, { fontFamily }]}>
          {title}
        </Text>
        {message ? (
          <Text id={`${id}message`} style={[styles.message, { fontFamily }]}>
            {message}
          </Text>
        ) : null}
        <View style={[styles.buttons, areResting && styles.resting]}>
          {buttons.map((label, index) => (
            <Pressable
              key={label}
              role="button"
              onPress={() => !areResting && close(index)}
              style={({ pressed }) => [styles.button, pressed && styles.pressed]}
            >
              <Text style={[styles.label, { fontFamily }]}>{label}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </dialog>
  );
}

/**
 * The lifted maximum sizes override the browser's own dialog style; as a flex container it lets
 * the card's auto margins centre it.
 */
const dimmedPage: CSSProperties = {
  display: 'flex',
  boxSizing: 'border-box',
  width: '100%',
  height: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  padding: 16,
  border: 0,
  overflow: 'auto',
  backgroundColor: 'rgba(0, 0, 0, 0.3)',
};

const styles = StyleSheet.create({
  card: {
    width: '100%',
    maxWidth: 358,
    margin: 'auto',
    padding: 20,
    gap: 16,
    borderRadius: 8,
    backgroundColor: '#fff',
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.12)',
  },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: '#222222' },
  message: { fontSize: 14, lineHeight: 20, color: '#222222' },
  buttons: { gap: 8 },
  resting: { pointerEvents: 'none' },
  button: {
    minHeight: 44,
    paddingVertical: 8,
    paddingHorizontal: 16,
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#222222',
  },
  pressed: { opacity: 0.7 },
  label: { fontSize: 16, lineHeight: 22, fontWeight: '600', textAlign: 'center', color: '#ffffff' },
});
