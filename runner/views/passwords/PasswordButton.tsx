import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';
import { contrastWithBackground, normalizeColor } from '../../branding/colors';
import { textStyles } from '../../branding/styles';
import { useAppContext } from '../../context/appContext';
import { pressedLook } from '../../../ui/tap/pressedLook';

interface Props {
  readonly label: string;
  readonly onPress: () => void;
  readonly quiet?: boolean;
  readonly busy?: boolean;
}

export function PasswordButton({ label, onPress, quiet = false, busy = false }: Props) {
  const { branding } = useAppContext().getApp();
  const backgroundColor = quiet ? 'transparent' : normalizeColor('@secondary', branding);
  const color = quiet ? '#222222' : contrastWithBackground('@secondary', branding);
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [styles.button, { backgroundColor }, pressed && pressedLook]}
    >
      {busy ? (
        <ActivityIndicator size="small" color="#999999" />
      ) : (
        <Text style={[styles.label, { color }]}>{label}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    marginBottom: 8,
    paddingHorizontal: 16,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: {
    ...textStyles({ fontSize: 14, fontWeight: '500', textAlignment: 'center' }),
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
});
