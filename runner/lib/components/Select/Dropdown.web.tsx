/*
 * Draws a native select element stripped of its own look, with an icon laid over it as the arrow.
 * Choices are told by position: option values are indexes into `labels`, and `selectedIndex`
 * reports the new one as a number, where the element's value would be a string.
 */
import type { CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import type { DropdownProps } from './dropdownProps';

/** The browser's own list of choices in the look of the other fields. */
export const Dropdown = (props: DropdownProps) => (
  <>
    <select
      aria-label={props.name}
      aria-invalid={props.invalid}
      value={props.chosen}
      onChange={event => props.onChoose(event.target.selectedIndex)}
      onFocus={props.onFocus}
      onBlur={props.onBlur}
      style={{ ...(props.style as CSSProperties), ...bare }}
    >
      {props.labels.map((label, index) => (
        <option key={index} value={index} style={listed}>
          {label}
        </option>
      ))}
    </select>
    <View style={styles.arrow}>
      <Icon name="expand-more" size={24} color="#767676" />
    </View>
  </>
);

/**
 * Spread after the field's style, so it wins. The right padding of 36 keeps long labels clear of
 * the arrow, which takes 8 + 24 = 32.
 */
const bare: CSSProperties = {
  appearance: 'none',
  flexGrow: 1,
  width: '100%',
  margin: 0,
  border: 0,
  borderRadius: 0,
  outline: 'none',
  paddingRight: 36,
  backgroundColor: 'transparent',
  textOverflow: 'ellipsis',
  cursor: 'pointer',
};

/** The list itself is the browser's, on its own background. */
const listed: CSSProperties = { color: 'CanvasText', backgroundColor: 'Canvas' };

/**
 * The arrow covers part of the select, so it must let clicks through for the list to open there.
 */
const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 8,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
