import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { BaseProps } from '../../../context/baseProps';
import { useRunnerContext } from '../../../context/RunnerContextLayer';
import { useBoundValue } from '../../../context/useBoundValue';
import { toText } from '../../../data/bindings/conditions';
import { evaluateBinding } from '../../../data/bindings/evaluate';
import { getFieldValue } from '../../../data/bindings/fields';
import type { StoreState } from '../../../data/store/state';
import type { StoredRecord } from '../../../definition/record';
import { ActionWrapper } from '../../../objects/ActionWrapper';
import { FieldFrame, fieldText } from '../../inputs/FieldFrame';
import { useInput } from '../../inputs/useInput';
import { Dropdown } from './Dropdown';

/** A choice of one record; the store keeps its id. */
export function Select({ object, box }: BaseProps<'select'>) {
  const { attributes } = object;
  const [focused, setFocused] = useState(false);
  const found = useBoundValue(evaluateBinding, attributes.select, object.id);
  const choices = Array.isArray(found) ? (found as readonly StoredRecord[]) : none;
  const { value, change } = useInput(object, { preset: usePreset(object) });

  const labelField = attributes.select?.options?.labelField ?? '';
  // A list begins with the entry that stands for no choice; without one the first record would look chosen.
  const labels = [
    attributes.placeholder ?? '',
    ...choices.map(record => toText(getFieldValue(record, labelField))),
  ];
  const chosen = choices.findIndex(({ id }) => id === value) + 1;
  const isLoading = attributes.select !== undefined && !Array.isArray(found);
  const style = fieldText(attributes);

  return (
    <ActionWrapper object={object} box={box}>
      <FieldFrame attributes={attributes} box={box} focused={focused}>
        <Dropdown
          name={attributes.accessibleName ?? attributes.placeholder}
          labels={labels}
          chosen={chosen}
          onChoose={place => change(choices[place - 1]?.id ?? null)}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          invalid={attributes.invalid}
          style={chosen ? style : { ...style, color: attributes.placeholderColor ?? '#767676' }}
        />
        {isLoading && (
          <View style={styles.loading}>
            <ActivityIndicator color="#999999" />
          </View>
        )}
      </FieldFrame>
    </ActionWrapper>
  );
}

const none: readonly StoredRecord[] = [];

/** The id of the record that counts as chosen at first; others may read it even while the screen is covered. */
function usePreset({ attributes, id }: BaseProps<'select'>['object']): unknown {
  const runner = useRunnerContext();
  return useSelector((state: StoreState) =>
    attributes.defaultValue
      ? (getFieldValue(evaluateBinding(state, attributes.defaultValue, { ...runner, objectId: id }), 'id') ??
        null)
      : undefined,
  );
}

const styles = StyleSheet.create({
  loading: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
