import { StyleSheet, View } from 'react-native';
import type { PropsOf } from '../../shared/manifest';
import type { ProgressBar as declaration } from './manifest';

export function ProgressBar({
  progressValue = 0,
  maxValue = 100,
  accessibleName,
  styles: look = {},
}: PropsOf<typeof declaration>) {
  const share = Math.min(1, Math.max(0, progressValue / maxValue || 0));
  const borderRadius = look.rounding ?? 0;
  return (
    <View
      role="progressbar"
      aria-label={accessibleName}
      aria-valuemin={0}
      aria-valuemax={maxValue}
      aria-valuenow={progressValue}
      style={[
        styles.track,
        { backgroundColor: look.backgroundColor ?? '#E0E0E0', borderRadius },
        look.direction === 1 && styles.fromRight,
        look.borderEnabled && { borderWidth: look.borderWidth ?? 1, borderColor: look.borderColor },
      ]}
    >
      <View
        style={{ width: `${share * 100}%`, backgroundColor: look.progressColor ?? '#222222', borderRadius }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexGrow: 1, minHeight: 4, flexDirection: 'row', overflow: 'hidden' },
  fromRight: { flexDirection: 'row-reverse' },
});
