import { useRef, useState, type ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRunnerContext } from '../context/RunnerContextLayer';
import { executeAction } from '../data/actions/executeAction';
import { hasLink } from '../data/actions/groups';
import type { LayoutObject } from '../definition/object';
import { BusySpinner } from '../views/BusySpinner';

type Tapped = Pick<LayoutObject, 'actions' | 'link' | 'attributes'>;

interface Props {
  readonly object: Tapped;
  readonly box: ViewStyle;
  /** How far beside the object a touch still counts. */
  readonly hitSlop?: number;
  /** Fills the box by itself. */
  readonly children: ReactNode;
}

/** Makes an object that has actions or a link answer to taps; any other is drawn as it is. */
export function ActionWrapper(props: Props) {
  return isTappable(props.object) ? <Tappable {...props} /> : props.children;
}

export const isTappable = ({ actions, link }: Pick<Tapped, 'actions' | 'link'>): boolean =>
  Object.keys(actions).length > 0 || Object.keys(link ?? {}).length > 0;

function Tappable({ object, box, hitSlop = 10, children }: Props) {
  const { isBusy, tap } = useTap(object);
  return (
    <Pressable
      style={({ pressed }) => [box, pressed && styles.pressed]}
      onPress={tap}
      role="button"
      aria-label={object.attributes.accessibleName}
      aria-busy={isBusy}
    >
      {/* The browser knows no other way to let touches beside the object count; the phone would drop an empty view. */}
      <View collapsable={false} style={[styles.around, { inset: -hitSlop }]} />
      <View style={[box, isBusy && styles.dimmed]}>{children}</View>
      {isBusy && <BusySpinner />}
    </Pressable>
  );
}

/** What takes less time shows no sign of it: it would only flicker. */
const NOTICEABLE = 150;

/** Starts all tap groups together; until the last of them has ended, further taps do nothing. */
function useTap(object: Tapped) {
  const context = useRunnerContext();
  const running = useRef(false);
  const [isBusy, setBusy] = useState(false);

  const run = async () => {
    const groups = Object.values(object.actions).filter(group => group.eventType === 'tap');
    if (groups.length === 0) return;
    running.current = true;
    const notice = setTimeout(() => setBusy(true), NOTICEABLE);
    try {
      await Promise.all(groups.map(group => executeAction(group, context)));
    } finally {
      clearTimeout(notice);
      running.current = false;
      context.setDirty();
      setBusy(false);
      if (groups.some(hasLink)) Keyboard.dismiss();
    }
  };

  const tap = () => {
    if (running.current) return;
    void run();
    if (object.link?.target) context.navigate({ ...object.link, params: context.getBindings() });
  };
  return { isBusy, tap };
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.7 },
  around: { position: 'absolute' },
  dimmed: { opacity: 0.4 },
});
