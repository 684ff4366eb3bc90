import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import { toggleKeys } from '../../../../ui/tap/toggleKeys';
import { TouchMargin } from '../../../../ui/tap/TouchMargin';
import { textStyles } from '../../../branding/styles';
import type { BaseProps } from '../../../context/baseProps';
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
  const tick = () => change(!isOn);
  return (
    <View style={box}>
      <Pressable
        role="checkbox"
        aria-checked={isOn}
        aria-label={accessibleName}
        onPress={tick}
        {...toggleKeys(tick)}
        style={({ pressed }) => [
          styles.row,
          label !== undefined && styles.labelled,
          pressed && styles.pressed,
        ]}
      >
        <TouchMargin width={10} />
        <Icon
          name={isOn ? 'check-box' : 'check-box-outline-blank'}
          size={24}
          color={isOn ? activeColor : inactiveColor}
        />
        {label !== undefined && <Text style={[styles.label, textStyles(object.attributes)]}>{label}</Text>}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  // As high as a finger, in no more room than the words take.
  labelled: { minHeight: 44, marginVertical: -10, marginLeft: -3 },
  pressed: { opacity: 0.4 },
  label: { flexShrink: 1, marginLeft: 12 },
});
