import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PropsOf } from '../../shared/manifest';
import type { Lottie as declaration } from './manifest';
import { Player } from './Player';

/** Plays an animation; it rests while another screen covers its own. */
export function Lottie({ json, animation = {}, topScreen }: PropsOf<typeof declaration>) {
  const document = useMemo(() => (json ? (JSON.parse(json) as object) : undefined), [json]);
  const { show = true, loop = false } = animation;
  return (
    <View style={styles.box}>
      {document && show && <Player document={document} loop={loop} isPlaying={topScreen} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexGrow: 1, pointerEvents: 'none' },
});
