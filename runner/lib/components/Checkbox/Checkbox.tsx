import { Pressable, StyleSheet, Text } from 'react-native';
import { textStyles } from '../../../branding/styles';
import type { BaseProps } from '../../../context/baseProps';
import { Icon } from '../../../views/Icon';
import { useInput } from '../../inputs/useInput';

/** A box that a tap ticks and unticks. */
export function Checkbox({ object, box }: BaseProps<'checkbox'>) {
  const {
    activeColor = '#6200ee',
    inactiveColor = '#ccc',
    label,
    accessibleName = label,
  } = object.attributes;
  const { value, change } = useInput(object);
  const isOn = Boolean(value);
  return (
    <Pressable
      role="checkbox"
      aria-checked={isOn}
      aria-label={accessibleName}
      onPress={() => change(!isOn)}
      hitSlop={10}
      style={({ pressed }) => [styles.row, box, pressed && styles.pressed]}
    >
      <Icon
        name={isOn ? 'check-box' : 'check-box-outline-blank'}
        size={24}
        color={isOn ? activeColor : inactiveColor}
      />
      {label !== undefined && <Text style={[styles.label, textStyles(object.attributes)]}>{label}</Text>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  pressed: { opacity: 0.4 },
  label: { flexShrink: 1, marginLeft: 12 },
});
