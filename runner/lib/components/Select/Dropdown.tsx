import { Picker } from '@react-native-picker/picker';
import { StyleSheet, View } from 'react-native';
import type { DropdownProps } from './dropdownProps';

/** Android's own list of choices. */
export const Dropdown = ({ name, labels, chosen, onChoose, onFocus, onBlur, style }: DropdownProps) => (
  <View style={styles.room}>
    <Picker
      mode="dropdown"
      accessibilityLabel={name ?? ''}
      selectedValue={chosen}
      onValueChange={onChoose}
      onFocus={onFocus}
      onBlur={onBlur}
      dropdownIconColor={style.color as string}
      style={{ ...picker, color: style.color as string }}
    >
      {labels.map((label, index) => (
        <Picker.Item
          key={index}
          label={label}
          value={index}
          style={{ fontSize: style.fontSize ?? 16, fontFamily: style.fontFamily ?? 'sans-serif' }}
        />
      ))}
    </Picker>
  </View>
);

// It brings an inset of its own, and cuts off letters when it is lower than this.
const picker = { height: 48, marginLeft: 2, marginRight: -4 };

const styles = StyleSheet.create({ room: { flex: 1, justifyContent: 'center' } });
