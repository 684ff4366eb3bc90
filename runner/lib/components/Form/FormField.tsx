import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { textStyles } from '../../../branding/styles';
import { useRunnerContext } from '../../../context/RunnerContextLayer';
import { getRawValue } from '../../../data/store/formInputs';
import type { StoreState } from '../../../data/store/state';
import type { FormFieldEntry } from '../../../definition/object';
import type { ScreenComponent } from '../../../definition/screen';
import { ObjectRenderer } from '../../../objects/ObjectRenderer';
import { getFieldKey, writeInput, type FormObject } from './fields';

interface Props {
  readonly form: FormObject;
  readonly field: FormFieldEntry;
  readonly component: ScreenComponent;
  /** Why the field is refused; an empty text only marks it. */
  readonly error: string | undefined;
  /** Given to the first refused field: it may have been scrolled away. */
  readonly reveal: ((y: number) => void) | undefined;
}

/** One row of a form: what is asked for, the input, and what is wrong with its value. */
export const FormField = memo(function FormField({ form, field, component, reveal, ...props }: Props) {
  const error = useOpenError(props.error, getFieldKey(form, field, useRunnerContext()));
  const row = useRef<View>(null);
  useEffect(() => {
    if (reveal) row.current?.measure((_x, y) => reveal(y));
  }, [reveal]);

  const isRefused = error !== undefined;
  const input = useMemo(() => writeInput(form, field, isRefused), [field, form, isRefused]);
  const { inputs, labels, fontFamily = '@body' } = form.attributes.fieldStyles ?? {};
  return (
    <View ref={row} style={styles.row}>
      {input.type !== 'checkbox' && (
        <Text style={[textStyles({ color: '#000', fontFamily, ...labels }), styles.label]}>
          {field.label}
        </Text>
      )}
      <ObjectRenderer object={input} component={component} />
      {error ? (
        <Text
          role="alert"
          accessibilityLiveRegion="polite"
          style={[textStyles({ color: inputs?.errorColor ?? 'red', fontFamily }), styles.error]}
        >
          {error}
        </Text>
      ) : null}
    </View>
  );
});

/** What is wrong with the value under the key, until the person changes it. */
function useOpenError(error: string | undefined, key: string): string | undefined {
  const value = useSelector((state: StoreState) =>
    error === undefined ? undefined : getRawValue(state, key),
  );
  const [refused, setRefused] = useState({ error, value });
  if (refused.error !== error) setRefused({ error, value });
  return refused.value === value ? error : undefined;
}

const styles = StyleSheet.create({
  row: { marginBottom: 24 },
  label: { marginBottom: 8, lineHeight: 20 },
  error: { marginTop: 8, lineHeight: 20 },
});
