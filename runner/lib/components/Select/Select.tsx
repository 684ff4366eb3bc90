/*
 * Lets a person pick one record from a bound list and keeps the value of one of its fields as the
 * input. The binding gives the records, from which labels and values are made in the same order.
 * The stored value is turned into a label position for `Dropdown`, and the position that comes
 * back is turned into a value again. Position 0 is the placeholder, so the two lists are one
 * apart.
 */
import { useState } from 'react';
import type { BaseProps } from '../../../context/baseProps';
import { useBoundValue, useLiveValue } from '../../../context/useBoundValue';
import { isEmpty, toText } from '../../../data/bindings/conditions';
import { evaluateBinding } from '../../../data/bindings/evaluate';
import { getFieldValue } from '../../../data/bindings/fields';
import type { StoredRecord } from '../../../definition/record';
import { ActionWrapper } from '../../ActionWrapper';
import { FieldFrame, fieldText, inFrame } from '../../inputs/FieldFrame';
import { useInput } from '../../inputs/useInput';
import { WaitingSign } from '../../WaitingSign';
import { Dropdown } from './Dropdown';

/** A choice of one record; the store keeps its id. */
export function Select({ object, box }: BaseProps<'select'>) {
  const { attributes } = object;
  const [focused, setFocused] = useState(false);
  const found = useBoundValue(evaluateBinding, attributes.select);
  const choices = Array.isArray(found) ? (found as readonly StoredRecord[]) : none;
  // Others may read the choice while the screen is covered.
  const preset = useLiveValue(evaluateBinding, attributes.defaultValue);
  // The preset is undefined if the field defines none, but null if it defines one that yields no
  // id.
  const { value, change } = useInput(object, {
    preset: attributes.defaultValue && (getFieldValue(preset, 'id') ?? null),
  });

  const { labelField = '', valueField = 'id' } = attributes.select?.options ?? {};
  // A list begins with the entry that stands for no choice; without one the first record would look chosen.
  const labels = [
    attributes.placeholder ?? '',
    ...choices.map(record => toText(getFieldValue(record, labelField))),
  ];
  // Has no entry for the placeholder, so the label at index i belongs to `values[i - 1]`. Index 0
  // finds nothing there and is stored as null.
  const values = choices.map(record => getFieldValue(record, valueField));
  // With values [1, 2], a stored 2 gives 1 + 1 = 2. A value that isn't in the list gives -1 + 1 =
  // 0 and shows the placeholder. The comparison is strict, so the string "2" wouldn't match the
  // number 2.
  const chosen = isEmpty(value) ? 0 : values.indexOf(value) + 1;
  // Without a binding there is nothing to wait for, so such a field shows no waiting sign.
  const isLoading = attributes.select !== undefined && !Array.isArray(found);
  const style = fieldText(attributes);

  return (
    <FieldFrame attributes={attributes} box={box} focused={focused}>
      <ActionWrapper object={object} box={inFrame}>
        <Dropdown
          name={attributes.accessibleName ?? attributes.placeholder}
          labels={labels}
          chosen={chosen}
          onChoose={index => change(values[index - 1] ?? null)}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          invalid={attributes.invalid}
          style={chosen ? style : { ...style, color: attributes.placeholderColor ?? '#767676' }}
        />
        {isLoading && <WaitingSign />}
      </ActionWrapper>
    </FieldFrame>
  );
}

const none: readonly StoredRecord[] = [];
