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
        style={[styles.field, focused && styles.focused, error !== '' && styles.refused]}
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
  label: { ...textStyles({ fontSize: 12, fontWeight: '500', color: '#222222' }), marginBottom: 4 },
  field: {
    ...textStyles({ fontSize: 16, color: '#222222' }),
    minHeight: 48,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: '#d6d6d6',
    borderRadius: 8,
    backgroundColor: '#fff',
    outlineWidth: 0,
  },
  focused: { borderColor: '#222222' },
  refused: { borderColor: '#c62828' },
  error: { ...textStyles({ fontSize: 13, color: '#c62828' }), marginTop: 6, lineHeight: 18 },
});
