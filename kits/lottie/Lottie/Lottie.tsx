import { Suspense, use, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Waiting } from '../../../ui/lazily';
import { untilLoaded } from '../../../ui/untilLoaded';
import type { PropsOf } from '../../shared/manifest';
import type { AnimationDocument, Lottie as declaration, LottieDocument } from './manifest';
import type { PlayerProps } from './playerProps';
import { useLessMotion } from './useLessMotion';

type Props = PropsOf<typeof declaration>;

const importPlayer = () => import('./Player');

/**
 * Plays an animation; it rests while another screen covers its own. A screen goes on without it, so while its parts are
 * missing nothing but the animation waits for them.
 */
export function Lottie({ json, name, animations, animation = {}, topScreen }: Props) {
  const { show = true, loop = false } = animation;
  const loading = useMemo(() => {
    const load = name ? animations?.[name] : undefined;
    const document = json ? parse(json) : load && untilLoaded(load);
    return document && Promise.all([untilLoaded(importPlayer), document]);
  }, [json, name, animations]);
  return (
    <View style={styles.box}>
      <Suspense fallback={<Waiting />}>
        {loading && show && <LoadedPlayer loading={loading} loop={loop} isPlaying={topScreen} />}
      </Suspense>
    </View>
  );
}

Lottie.foresee = ({ name = '', animations }: Partial<Props>) =>
  // Whatever fails here is asked for again when it is drawn.
  void Promise.allSettled([importPlayer(), animations?.[name]?.()]);

const parse = async (json: string): Promise<AnimationDocument> => ({
  default: JSON.parse(json) as LottieDocument,
});

interface LoadedPlayerProps extends Omit<PlayerProps, 'document' | 'isStill'> {
  readonly loading: Promise<[typeof import('./Player'), AnimationDocument]>;
}

function LoadedPlayer({ loading, ...props }: LoadedPlayerProps) {
  const [{ Player }, { default: document }] = use(loading);
  return <Player document={document} isStill={useLessMotion()} {...props} />;
}

const styles = StyleSheet.create({
  box: { flexGrow: 1, pointerEvents: 'none' },
});
