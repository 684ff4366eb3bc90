import { Pressable, StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../branding/styles';
import { links } from '../../../device/links';
import { Icon } from '../../../views/Icon';
import type { WebPageProps } from './webPageProps';

/** Fills its frame. Some pages refuse to be shown in another: the line below opens them on their own. */
export function WebPage({ address, name }: WebPageProps) {
  if (!URL.canParse(address)) return null;
  const { host } = new URL(address);
  return (
    <View style={styles.room}>
      <iframe src={address} title={name ?? host} sandbox={sandboxFor(host)} style={frame} />
      <Pressable
        style={({ pressed }) => [styles.line, pressed && styles.pressed]}
        onPress={() => void links.openPage(address)}
        role="link"
        aria-label="Open in a new tab"
      >
        <Text style={styles.host} numberOfLines={1}>
          {host}
        </Text>
        <Icon name="open-in-new" size={18} color="#616161" />
      </Pressable>
    </View>
  );
}

/** A page of this app's own host would otherwise reach the app, and the session with it. */
function sandboxFor(host: string): string {
  const page = 'allow-scripts allow-forms allow-popups';
  return host === window.location.host ? page : `${page} allow-same-origin allow-popups-to-escape-sandbox`;
}

const frame = { flex: 1, border: 0 };

const styles = StyleSheet.create({
  room: { flex: 1 },
  line: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    backgroundColor: '#fafafa',
    borderTopWidth: 1,
    borderTopColor: '#eeeeee',
  },
  pressed: { opacity: 0.6 },
  host: { ...textStyles({ fontSize: 13, color: '#616161' }), flexShrink: 1 },
});
