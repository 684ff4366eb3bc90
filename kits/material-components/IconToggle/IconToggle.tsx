import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';
import { hitSlopFor, Tappable } from '../../../ui/tap/Tappable';
import type { OwnPropsOf } from '../../shared/manifest';
import type { IconToggle as declaration } from './manifest';

/** An icon that a tap switches on and off. It starts off. */
export function IconToggle({
  activeIcon = 'check-box',
  inactiveIcon = 'check-box-outline-blank',
  activeColor = '#222222',
  inactiveColor = '#bbbbbb',
  accessibleName,
  action,
}: OwnPropsOf<typeof declaration>) {
  const [isOn, setOn] = useState(false);
  const toggle = async () => {
    setOn(!isOn);
    await action?.();
  };
  const icon = isOn ? activeIcon : inactiveIcon;
  const color = isOn ? activeColor : inactiveColor;
  return (
    <Tappable
      action={toggle}
      accessibleName={accessibleName ?? icon}
      isOn={isOn}
      style={styles.icon}
      hitSlop={hitSlopFor(24)}
      spinner={{ place: 'instead', color }}
    >
      <Icon name={icon} color={color} />
    </Tappable>
  );
}

const styles = StyleSheet.create({
  icon: { alignSelf: 'flex-start' },
});
