import { StyleSheet } from 'react-native';
import { Icon as Glyph } from '../../../ui/icons/Icon';
import { hitSlopFor, Tappable } from '../../../ui/tap/Tappable';
import type { PropsOf } from '../../shared/manifest';
import type { Icon as declaration } from './manifest';

export function Icon({
  iconName,
  iconSize = 24,
  iconColor = '#222222',
  accessibleName,
  onPress,
  _height,
}: PropsOf<typeof declaration>) {
  if (!iconName) return null;
  return (
    <Tappable
      action={onPress}
      accessibleName={accessibleName ?? iconName}
      style={styles.icon}
      hitSlop={hitSlopFor(_height)}
      spinner={{ place: 'instead', color: iconColor }}
    >
      <Glyph name={iconName} size={iconSize} color={iconColor} />
    </Tappable>
  );
}

const styles = StyleSheet.create({
  icon: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
