import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { KitAction } from '../../runner/definition/kit';
import { useAction, useLasting } from './useAction';

interface Props {
  readonly action: KitAction | null | undefined;
  /** For what shows no words of its own. */
  readonly accessibleName?: string | undefined;
  /** For a switch. */
  readonly isOn?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly contentStyle?: StyleProp<ViewStyle>;
  /** How far beyond its edges it can still be touched. */
  readonly reach?: number;
  /** How a running action shows; null: not at all. */
  readonly spinner?: Spinner | null;
  readonly children: ReactNode;
}

/** Where the mark of a running action stands: for small things instead of them, for large ones over them. */
interface Spinner {
  readonly place: 'instead' | 'over';
  readonly color: string;
}

const overContent: Spinner = { place: 'over', color: '#757575' };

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
  style,
  contentStyle,
  reach = 0,
  spinner = overContent,
  children,
}: Props & { readonly action: KitAction }) {
  const { isBusy, run } = useAction(action);
  const isWaiting = useLasting(isBusy) && spinner !== null;
  return (
    <Pressable
      style={({ pressed }) => [style, pressed && styles.pressed]}
      onPress={run}
      role={isOn === undefined ? 'button' : 'switch'}
      aria-checked={isOn}
      aria-label={accessibleName}
      aria-busy={isBusy}
    >
      <Reach by={reach} />
      <View style={[contentStyle, isWaiting && styles[spinner.place]]}>{children}</View>
      {isWaiting && (
        <View style={styles.spinner}>
          <View style={spinner.place === 'over' && styles.disc}>
            <ActivityIndicator size="small" color={spinner.color} />
          </View>
        </View>
      )}
    </Pressable>
  );
}

/** Lets what it stands in be touched so far beyond its edges. */
const Reach = ({ by }: { readonly by: number }) => by > 0 && <View style={[styles.reach, { inset: -by }]} />;

/** What is missing to the 44 points that a finger needs. */
export const reachOf = (size: number): number => Math.max(0, (44 - size) / 2);

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  instead: { opacity: 0 },
  over: { opacity: 0.5 },
  reach: { position: 'absolute' },
  spinner: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  disc: {
    padding: 8,
    borderRadius: 18,
    backgroundColor: '#ffffff',
    boxShadow: '0px 2px 8px rgba(0, 0, 0, 0.16)',
  },
});
