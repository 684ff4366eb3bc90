import { lazy, Suspense, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { BusySpinner } from './tap/BusySpinner';
import { useLasting } from './tap/useLasting';
import { renewApp } from './renewApp';
import { untilLoaded } from './untilLoaded';

type Load<Props> = () => Promise<ComponentType<Props>>;

/** A component whose code is loaded when it is first drawn. Until then its place shows that it waits. */
export function lazily<Props extends object>(load: Load<Props>) {
  const Loaded = lazy(async () => ({ default: await untilLoaded(load, renewApp) }));
  return (props: Props) => (
    <Suspense fallback={<Waiting />}>
      <Loaded {...props} />
    </Suspense>
  );
}

/** The same for what can't wait, since a person stands at the counter then: the screen before has it loaded already. */
export const foreseen = <Props extends object>(load: Load<Props>) =>
  // Whatever fails here is asked for again when it is drawn.
  Object.assign(lazily(load), { foresee: () => void load().catch(() => undefined) });

export const Waiting = () => <View style={styles.room}>{useLasting(true) && <BusySpinner />}</View>;

const styles = StyleSheet.create({ room: { flexGrow: 1, minHeight: 44 } });
