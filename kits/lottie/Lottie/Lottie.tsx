import { Suspense, use, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Waiting } from '../../../ui/lazily';
import { untilLoaded } from '../../../ui/untilLoaded';
import type { PropsOf } from '../../shared/manifest';
import type { AnimationDocument, Lottie as declaration, LottieDocument } from './manifest';
import { Player } from './Player';
import type { PlayerProps } from './playerProps';
import { useLessMotion } from './useLessMotion';

/** Plays an animation; it rests while another screen covers its own. */
export function Lottie({ json, name, animations, animation = {}, topScreen }: PropsOf<typeof declaration>) {
  const { show = true, loop = false } = animation;
  const loading = useMemo(() => {
    const load = name ? animations?.[name] : undefined;
    return json ? parse(json) : load && untilLoaded(load);
  }, [json, name, animations]);
  return (
    <View style={styles.box}>
      <Suspense fallback={<Waiting />}>
        {loading && show && <LoadedPlayer loading={loading} loop={loop} isPlaying={topScreen} />}
      </Suspense>
    </View>
  );
}

const parse = async (json: string): Promise<AnimationDocument> => ({
  default: JSON.parse(json) as LottieDocument,
});

interface LoadedPlayerProps extends Omit<PlayerProps, 'document' | 'isStill'> {
  readonly loading: Promise<AnimationDocument>;
}

const LoadedPlayer = ({ loading, ...props }: LoadedPlayerProps) => (
  <Player document={use(loading).default} isStill={useLessMotion()} {...props} />
);

const styles = StyleSheet.create({
  box: { flexGrow: 1, pointerEvents: 'none' },
});
