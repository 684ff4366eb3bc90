import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../ui/icons/Icon';
import { pressedLook } from '../../ui/tap/pressedLook';
import { textStyles } from '../branding/styles';
import { useAppContext } from '../context/appContext';
import { useLayoutGuides } from '../context/layoutGuides';
import { useStoreState } from '../context/useStoreState';
import { dismissNotification, getCurrentNotification } from '../data/store/notifications';
import type { Route } from '../definition/action';
import { AnimatedLayer } from './AnimatedLayer';
import { IN_PLACE } from './animatedLayerProps';

const HOLD = 8000;
const ABOVE = { x: 0, y: -160, opacity: 0 };

interface Props {
  readonly onOpen: (route: Route) => void;
}

/** A push message that arrived while the app was open. */
export function NotificationBanner({ onOpen }: Props) {
  const { top } = useLayoutGuides();
  const current = useStoreState(getCurrentNotification);
  const { dispatch } = useAppContext().getStore();
  const id = current?.id;

  useEffect(() => {
    if (id === undefined) return;
    const hold = setTimeout(() => dispatch(dismissNotification()), HOLD);
    return () => clearTimeout(hold);
  }, [id, dispatch]);

  if (!current) return null;
  const { content, route } = current;
  const open = () => {
    dispatch(dismissNotification());
    onOpen(route);
  };
  return (
    <AnimatedLayer key={id} place={IN_PLACE} from={ABOVE} duration={300} style={[styles.place, { top }]}>
      <View style={styles.banner}>
        <Pressable
          style={({ pressed }) => [styles.message, pressed && pressedLook]}
          role="button"
          onPress={open}
        >
          <View style={styles.medallion}>
            <Icon name="notifications-none" size={22} color="#fff" />
          </View>
          <View style={styles.texts}>
            {content.title !== '' && <Text style={styles.title}>{content.title}</Text>}
            {content.body !== '' && <Text style={styles.body}>{content.body}</Text>}
          </View>
        </Pressable>
        <Pressable
          style={({ pressed }) => [styles.close, pressed && pressedLook]}
          role="button"
          aria-label="Close"
          onPress={() => dispatch(dismissNotification())}
        >
          <Icon name="close" size={20} color="#767676" />
        </Pressable>
      </View>
    </AnimatedLayer>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, padding: 8, alignItems: 'center' },
  banner: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: 480,
    borderRadius: 14,
    backgroundColor: '#fff',
    boxShadow: '0 6px 24px rgba(0, 0, 0, 0.18)',
  },
  message: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, borderRadius: 14 },
  medallion: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#222222',
  },
  texts: { flex: 1, gap: 2 },
  title: textStyles({ fontSize: 15, fontWeight: '600', color: '#222222' }),
  body: { ...textStyles({ fontSize: 14, color: '#555555' }), lineHeight: 20 },
  close: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
});
