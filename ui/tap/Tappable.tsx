import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { BusySpinner } from './BusySpinner';
import { pressedLook } from './pressedLook';
import { toggleKeys } from './toggleKeys';
import { TouchMargin } from './TouchMargin';
import { useLasting } from './useLasting';
import { type Tap, useSingleRun } from './useSingleRun';

interface Props {
  readonly action: Tap | null | undefined;
  /** For what shows no words of its own. */
  readonly accessibleName?: string | undefined;
  /** For a switch. */
  readonly isOn?: boolean;
  /** Otherwise a tap does nothing. */
  readonly isUsable?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly contentStyle?: StyleProp<ViewStyle>;
  /** How far beyond its edges a touch still counts. */
  readonly hitSlop?: number;
  /** How a running action shows; null: not at all. */
  readonly spinner?: Spinner | null;
  readonly children: ReactNode;
}

/** Where the spinner of a running action stands: for small things instead of them, for others over them. */
interface Spinner {
  readonly place: 'instead' | 'over' | 'overPicture';
  readonly color: string;
}

const overPicture: Spinner = { place: 'overPicture', color: '#757575' };

/** What a tap runs an action of; without an action it only shows its content. */
export function Tappable({ action, ...look }: Props) {
  if (action) return <Active action={action} {...look} />;
  return (
    <View style={look.style}>
      <View style={look.contentStyle}>{look.children}</View>
    </View>
  );
}

function Active({
  action,
  accessibleName,
  isOn,
  isUsable = true,
  style,
  contentStyle,
  hitSlop = 0,
  spinner = overPicture,
  children,
}: Props & { readonly action: Tap }) {
  const { isRunning, isResting, run } = useSingleRun(action);
  const looksResting = useLasting(isResting);
  const isBusy = useLasting(isRunning) && spinner !== null;
  if (!isUsable && !isRunning) {
    return (
      <Unusable accessibleName={accessibleName} style={style} contentStyle={contentStyle}>
        {children}
      </Unusable>
    );
  }
  return (
    <Pressable
      // Its focus mark is the ring that the browser, or the phone, draws around it.
      style={({ pressed }) => [style, pressed && pressedLook, looksResting && styles.dimmed]}
      disabled={isResting}
      onPress={run}
      {...(isOn !== undefined && toggleKeys(run))}
      role={isOn === undefined ? 'button' : 'switch'}
      aria-checked={isOn}
      aria-label={accessibleName}
      aria-busy={isRunning}
    >
      {hitSlop > 0 && <TouchMargin width={hitSlop} />}
      <View style={[contentStyle, isBusy && (spinner.place === 'instead' ? styles.hidden : styles.dimmed)]}>
        {children}
      </View>
      {isBusy && <BusySpinner color={spinner.color} onDisc={spinner.place === 'overPicture'} />}
    </Pressable>
  );
}

/** It takes the taps: what lies around must not get them. */
const Unusable = ({ accessibleName, style, contentStyle, children }: Omit<Props, 'action'>) => (
  <View
    accessible
    role="button"
    aria-disabled
    aria-label={accessibleName}
    onStartShouldSetResponder={() => true}
    style={style}
  >
    <View style={contentStyle}>{children}</View>
  </View>
);

/** How far around something of this size touches must count, since a finger needs 44 points. */
export const hitSlopFor = (size: number): number => Math.max(0, (44 - size) / 2);

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  dimmed: { opacity: 0.4 },
});
