import { ActivityIndicator, StyleSheet } from 'react-native';
import { hitSlopFor, Tappable } from '../../../ui/tap/Tappable';
import { Words } from './Words';

interface Props {
  readonly title?: string | undefined;
  readonly handlePress?: (() => unknown) | undefined;
  readonly disabled?: boolean;
  readonly loading?: boolean;
  readonly backgroundColor?: string | undefined;
  readonly color?: string | undefined;
}

const HEIGHT = 36;

export function CardButton({
  title = 'Submit',
  handlePress,
  disabled = false,
  loading = false,
  backgroundColor = '#fdd754',
  color = '#000000',
}: Props) {
  return (
    <Tappable
      action={async () => {
        await handlePress?.();
      }}
      accessibleName={title}
      isUsable={!disabled}
      hitSlop={hitSlopFor(HEIGHT)}
      spinner={null}
      style={[styles.button, { backgroundColor }, disabled ? styles.disabled : styles.raised]}
      contentStyle={styles.content}
    >
      {loading ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <Words style={[styles.title, { color }]}>{title}</Words>
      )}
    </Tappable>
  );
}

const styles = StyleSheet.create({
  button: { height: HEIGHT, marginBottom: 15, borderRadius: 4 },
  raised: { boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.24)' },
  disabled: { opacity: 0.35 },
  content: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 14, fontWeight: '700' },
});
