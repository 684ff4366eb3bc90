import { Pressable, StyleSheet, Text } from 'react-native';
import { deviceFacts } from '../device/deviceFacts';

const PRESS = deviceFacts.platform === 'web' ? 'Click' : 'Tap';

interface Props {
  readonly message: string;
  /** Tries again at a press; without it the box can't be pressed. */
  readonly onReset?: () => void;
}

/** Stands quietly in the place of an object that can't be drawn. */
export function ErrorBox({ message, onReset }: Props) {
  return (
    <Pressable style={styles.box} disabled={!onReset} onPress={onReset} role={onReset ? 'button' : undefined}>
      <Text style={styles.text}>{message}</Text>
      {onReset && <Text style={[styles.text, styles.bold]}>{`${PRESS} to reset`}</Text>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: '#fcc', borderColor: '#d00', borderWidth: 1, padding: 8 },
  text: { color: '#d00' },
  bold: { fontWeight: '700' },
});
