import { StyleSheet } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';
import { Tappable } from '../../../ui/tap/Tappable';
import type { PropsOf } from '../../shared/manifest';
import type { ActionButton as declaration } from './manifest';

export function ActionButton({
  icon = 'add',
  color = '#ffffff',
  backgroundColor = '#222222',
  accessibleName,
  action,
}: PropsOf<typeof declaration>) {
  return (
    <Tappable
      action={action}
      accessibleName={accessibleName ?? icon}
      style={[styles.button, { backgroundColor }]}
      spinner={{ place: 'instead', color }}
    >
      <Icon name={icon} color={color} />
    </Tappable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0px 4px 12px rgba(0, 0, 0, 0.24)',
  },
});
