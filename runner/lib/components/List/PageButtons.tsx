import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import { pressedLook } from '../../../../ui/tap/pressedLook';
import { textStyles } from '../../../branding/styles';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import { nextPageMessages, previousPageMessages } from '../../../messages/pageMessages';
import type { Pages } from './usePages';

export const PAGE_BUTTONS_HEIGHT = 52;

interface Props extends Pick<Pages, 'page' | 'count' | 'turnTo'> {
  /** Absent: the number of pages isn't known. */
  readonly total?: number;
}

/** Stands below the rows of a page. */
export const PageButtons = ({ page, count, turnTo, total }: Props) => (
  <View style={styles.bar}>
    <Turn
      icon="chevron-left"
      name={getLocalizedText(previousPageMessages).body}
      onPress={page > 0 && (() => turnTo(page - 1))}
    />
    <Text style={styles.text}>{[page + 1, total].filter(Boolean).join(' / ')}</Text>
    <Turn
      icon="chevron-right"
      name={getLocalizedText(nextPageMessages).body}
      onPress={page < count - 1 && (() => turnTo(page + 1))}
    />
  </View>
);

interface TurnProps {
  readonly icon: 'chevron-left' | 'chevron-right';
  readonly name: string;
  /** False where there is no further page. */
  readonly onPress: false | (() => void);
}

const Turn = ({ icon, name, onPress }: TurnProps) => (
  <Pressable
    style={({ pressed }) => [styles.button, !onPress && styles.disabled, pressed && pressedLook]}
    disabled={!onPress}
    onPress={onPress || undefined}
    role="button"
    aria-label={name}
  >
    <Icon name={icon} size={24} color="#222222" />
  </Pressable>
);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: PAGE_BUTTONS_HEIGHT,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  text: { ...textStyles({ color: '#222222', textAlignment: 'center' }), minWidth: 72, lineHeight: 44 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.3 },
});
