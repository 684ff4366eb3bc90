import { memo, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../branding/styles';
import { useRunnerContext } from '../../../context/runnerContext';
import { getRawValue } from '../../../data/store/formInputs';
import type { FormFieldEntry } from '../../../definition/object';
import type { ScreenComponent } from '../../../definition/screen';
import { ObjectRenderer } from '../../../objects/ObjectRenderer';
import { getFieldKey, writeInput, type FormObject } from './fields';
import type { Refusal } from './refusals';
import { useStoreState } from '../../../context/useStoreState';

interface Props {
  readonly form: FormObject;
  readonly field: FormFieldEntry;
  readonly component: ScreenComponent;
  readonly refusal: Refusal | undefined;
  /** Given to the first refused field: it may have been scrolled away. */
  readonly reveal: ((row: View) => void) | undefined;
}

/** One row of a form: what is asked for, the input, and what is wrong with its value. */
export const FormField = memo(function FormField({ form, field, component, refusal, reveal }: Props) {
  const key = getFieldKey(form, field, useRunnerContext());
  const isRefused = useStoreState(
    state => refusal !== undefined && getRawValue(state, key) === refusal.value,
  );
  const row = useRef<View>(null);
  useEffect(() => {
    if (reveal && row.current) reveal(row.current);
  }, [reveal]);

  const input = useMemo(() => writeInput(form, field, isRefused), [field, form, isRefused]);
  const { inputs, labels, fontFamily = '@body' } = form.attributes.fieldStyles ?? {};
  return (
    <View ref={row}>
      {field.label !== '' && input.type !== 'checkbox' && (
        <Text style={[textStyles({ color: '#000', fontFamily, ...labels }), styles.label]}>
          {field.label}
        </Text>
      )}
      <ObjectRenderer object={input} component={component} />
      <View style={styles.room}>
        {refusal?.message ? (
          // A corrected value hides the text but keeps its room: if the button below moved, a tap would miss it.
          <Text
            {...(isRefused && { role: 'alert', accessibilityLiveRegion: 'polite' })}
            aria-hidden={!isRefused}
            style={[
              textStyles({ color: inputs?.errorColor ?? 'red', fontFamily, fontSize: 12 }),
              styles.error,
              !isRefused && styles.corrected,
            ]}
          >
            {refusal.message}
          </Text>
        ) : null}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  label: { marginBottom: 8, lineHeight: 20 },
  // A message of one line fits: nothing moves when it comes.
  room: { minHeight: 24 },
  error: { marginTop: 2, marginBottom: 6, lineHeight: 16 },
  corrected: { opacity: 0 },
});
