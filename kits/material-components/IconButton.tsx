import { StyleSheet, View } from 'react-native';
import { Icon } from '../../ui/icons/Icon';
import { Tappable } from '../../ui/tap/Tappable';
import type { GroupOf } from '../shared/manifest';
import type { iconButton } from './iconSlot';
import { IconToggle } from './IconToggle/IconToggle';

/** An icon with an action of its own on a card or a picture. */
export function IconButton(slot: GroupOf<typeof iconButton>) {
  const { enabled, icon, iconType, accessibleName, color = '#ffffff', onPress } = slot;
  if (!enabled || !icon) return null;
  if (iconType === 'toggle') {
    return (
      <View style={styles.button}>
        <IconToggle {...slot} action={onPress} />
      </View>
    );
  }
  return (
    <Tappable
      action={onPress}
      accessibleName={accessibleName ?? icon}
      style={styles.button}
      spinner={{ place: 'instead', color }}
    >
      <Icon name={icon} color={color} />
    </Tappable>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
