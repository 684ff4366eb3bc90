import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import { pressedLook } from '../../../../ui/tap/pressedLook';
import { textStyles } from '../../../branding/styles';
import { links } from '../../../device/links';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import { newTabMessages } from '../../../messages/pageMessages';
import { getSandbox } from './getSandbox';
import type { WebPageProps } from './webPageProps';

/** Fills its frame. Some pages refuse to be shown in another: the line below opens them on their own. */
export function WebPage({ address, name, onLoad }: WebPageProps) {
  const newTab = getLocalizedText(newTabMessages).body;
  return (
    <View style={styles.room}>
      <iframe
        // Another address in the same frame would be a step of the browser's way back.
        key={address}
        src={address}
        title={name ?? new URL(address).host}
        sandbox={getSandbox(address, window.location.host)}
        onLoad={onLoad}
        style={frame}
      />
      <Pressable
        style={({ pressed }) => [styles.line, pressed && pressedLook]}
        onPress={() => void links.openPage(address)}
        role="link"
      >
        <Text style={styles.text} numberOfLines={1}>
          {newTab}
        </Text>
        <Icon name="open-in-new" size={18} color="#616161" />
      </Pressable>
    </View>
  );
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
  text: { ...textStyles({ fontSize: 13, color: '#616161' }), flexShrink: 1 },
});
