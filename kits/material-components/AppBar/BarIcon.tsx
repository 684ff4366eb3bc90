import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';
import { Tappable } from '../../../ui/tap/Tappable';
import { IconToggle } from '../IconToggle/IconToggle';
import type { AppBarProps } from './manifest';

interface Props {
  readonly slot: NonNullable<AppBarProps['leftIcon']>;
  readonly color: string;
  readonly showsBusy: boolean;
}

export function BarIcon({ slot, color, showsBusy }: Props) {
  const { enabled, icon, iconType, accessibleName, action } = slot;
  if (!enabled) return null;
  if (iconType === 'toggle') {
    return (
      <View style={styles.slot}>
        <IconToggle {...slot} />
      </View>
    );
  }
  if (!icon) return null;
  return (
    <Tappable
      action={action}
      accessibleName={accessibleName ?? icon}
      style={styles.slot}
      spinner={showsBusy ? { place: 'instead', color } : null}
    >
      <Icon name={icon} color={color} />
    </Tappable>
  );
}

const styles = StyleSheet.create({
  slot: { height: 56, justifyContent: 'center', paddingHorizontal: 12 },
});
