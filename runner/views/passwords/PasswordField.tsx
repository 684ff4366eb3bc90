import { useState } from 'react';
import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';
import { textStyles } from '../../branding/styles';

interface Props extends Pick<TextInputProps, 'value' | 'onChangeText' | 'onSubmitEditing' | 'placeholder'> {
  readonly label: string;
  readonly kind: 'email' | 'new-password';
  /** Shown below the field; empty for none. */
  readonly error: string;
}

export function PasswordField({ label, kind, error, ...input }: Props) {
  const [focused, setFocused] = useState(false);
  return (
    <View style={styles.room}>
      <Text style={styles.label}>{label}</Text>
      <TextInput
        {...input}
        aria-label={label}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete={kind}
        inputMode={kind === 'email' ? 'email' : 'text'}
        secureTextEntry={kind === 'new-password'}
        placeholderTextColor="#767676"
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.field, focused && styles.focused]}
      />
      {error !== '' && (
        <Text role="alert" accessibilityLiveRegion="polite" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { paddingBottom: 16 },
  label: { ...textStyles({ fontSize: 12, color: '#222222' }), marginBottom: 4 },
  field: {
    // iPhones zoom into fields with smaller letters.
    ...textStyles({ fontSize: 16, color: '#222222' }),
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: '#e0e0e0',
    borderRadius: 4,
    outlineWidth: 0,
  },
  focused: { borderColor: '#222222' },
  error: { ...textStyles({ fontSize: 14, color: 'red' }), marginTop: 4 },
});
