import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputChangeEvent, type TextInputProps } from 'react-native';
import type { BaseProps } from '../../../context/baseProps';
import { useScreenActivity } from '../../../context/screenActivity';
import { useBoundValue } from '../../../context/useBoundValue';
import { isEmpty } from '../../../data/bindings/conditions';
import { evaluateBinding } from '../../../data/bindings/evaluate';
import type { InputType } from '../../../definition/object';
import { ActionWrapper } from '../../ActionWrapper';
import { FieldFrame, fieldText, inFrame } from '../../inputs/FieldFrame';
import { useInput } from '../../inputs/useInput';
import { acceptText } from './acceptText';
import { useCompositionEnd } from './useCompositionEnd';
import { useTyping } from './useTyping';

const keyboards: Readonly<Record<InputType, TextInputProps>> = {
  default: { autoCapitalize: 'sentences' },
  password: { secureTextEntry: true, autoCorrect: false, autoComplete: 'new-password' },
  email: { inputMode: 'email', autoCorrect: false, autoComplete: 'email' },
  number: {},
  lowercase: {},
};

/** A field to type into. */
export function Input({ object, box, bindingData }: BaseProps<'input'>) {
  const { attributes, dataBinding } = object;
  const { inputType, multiline = false, maxLength, autoComplete, autoFocus } = attributes;
  const { active } = useScreenActivity();
  const field = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);

  const defaultValue = useBoundValue(evaluateBinding, attributes.defaultValue);
  const preset = isEmpty(defaultValue) && dataBinding?.bindingType === 'setText' ? bindingData : defaultValue;
  const { value, change } = useInput(object, { preset, isPassword: inputType === 'password' });
  const typing = useTyping(toTypedText(value), change, text => acceptText(text, attributes));
  useCompositionEnd(field, typing.finishComposing);

  useEffect(() => {
    if (autoFocus && active) field.current?.focus();
  }, [active, autoFocus]);

  return (
    <FieldFrame attributes={attributes} box={box} focused={focused}>
      <ActionWrapper object={object} box={inFrame}>
        <TextInput
          ref={field}
          autoCapitalize="none"
          {...(inputType && keyboards[inputType])}
          {...(autoComplete && { autoComplete })}
          {...{ 'aria-invalid': attributes.invalid }}
          aria-label={attributes.accessibleName ?? attributes.placeholder}
          value={typing.text}
          onChange={({ nativeEvent }: TextInputChangeEvent) =>
            isComposing(nativeEvent) ? typing.compose(nativeEvent.text) : typing.type(nativeEvent.text)
          }
          onFocus={() => setFocused(true)}
          onBlur={() => {
            setFocused(false);
            typing.saveTyped();
          }}
          // The key ends typing and nothing else, also inside a form of the browser.
          onSubmitEditing={() => {}}
          returnKeyType={multiline ? 'default' : 'done'}
          multiline={multiline}
          maxLength={maxLength || undefined}
          placeholder={attributes.placeholder}
          placeholderTextColor={attributes.placeholderColor ?? '#a9a9a9'}
          underlineColorAndroid="transparent"
          style={[fieldText(attributes), styles.bare, multiline && styles.multiline]}
        />
      </ActionWrapper>
    </FieldFrame>
  );
}

const toTypedText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

const isComposing = (event: object): boolean => (event as Partial<InputEvent>).isComposing === true;

const styles = StyleSheet.create({
  bare: { outlineWidth: 0, backgroundColor: 'transparent' },
  multiline: { textAlignVertical: 'top' },
});
