import { useState } from 'react';
import type { BaseProps } from '../../../context/baseProps';
import { isEmpty } from '../../../data/bindings/conditions';
import { FieldFrame, fieldText } from '../../inputs/FieldFrame';
import { useInput } from '../../inputs/useInput';
import { DateField } from './DateField';

/** A day or a moment, picked with the device's own calendar. */
export function DatePicker({ object, box }: BaseProps<'datePicker'>) {
  const { attributes } = object;
  const { value, change } = useInput(object);
  const [focused, setFocused] = useState(false);
  const style = fieldText(attributes);
  return (
    <FieldFrame attributes={attributes} box={box} focused={focused}>
      <DateField
        name={attributes.accessibleName ?? attributes.placeholder}
        value={value}
        hasTime={attributes.datePickerStyle !== 'dateOnly'}
        onPick={change}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        placeholder={attributes.placeholder}
        invalid={attributes.invalid}
        style={isEmpty(value) ? { ...style, color: attributes.placeholderColor ?? '#767676' } : style}
      />
    </FieldFrame>
  );
}
