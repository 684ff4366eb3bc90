import { useState } from 'react';
import { StyleSheet, type ImageResizeMode, type ImageStyle } from 'react-native';
import { Picture } from '../../../../ui/pictures/Picture';
import { useRunnerContext } from '../../../context/runnerContext';
import { addImageLoaded, isImageLoaded } from '../../../data/store/images';
import type { ResolvedImage } from '../../../definition/kit';
import { AnimatedLayer } from '../../../views/AnimatedLayer';
import { IN_PLACE, UNSEEN } from '../../../views/animatedLayerProps';
import { BlurredPreview } from './BlurredPreview';

interface Props {
  readonly source: ResolvedImage;
  readonly blurHash: string | undefined;
  readonly resizeMode: ImageResizeMode;
  readonly name: string | undefined;
}

const FADE = 250;

/** A picture that fills its frame. Its blurred preview fades away once it has loaded, the first time in a run. */
export function PictureView({ source, blurHash, resizeMode, name }: Props) {
  const { dispatch, getState } = useRunnerContext().getStore();
  const key = typeof source === 'number' ? String(source) : source.uri;
  const [hasPreview] = useState(() => blurHash !== undefined && !isImageLoaded(getState(), key));
  const [isLoaded, setLoaded] = useState(false);
  return (
    <>
      <Picture
        source={source}
        resizeMode={resizeMode}
        style={hasPreview ? underFade : filling}
        name={name}
        onLoad={() => setLoaded(true)}
      />
      {hasPreview && (
        <AnimatedLayer
          place={isLoaded ? UNSEEN : IN_PLACE}
          duration={FADE}
          onArrive={isLoaded ? () => dispatch(addImageLoaded(key)) : undefined}
          style={StyleSheet.absoluteFill}
        >
          <BlurredPreview blurHash={blurHash!} />
        </AnimatedLayer>
      )}
    </>
  );
}

const filling: ImageStyle = { position: 'absolute', width: '100%', height: '100%' };
/** The browser keeps it on a layer of its own, so that the fade above doesn't paint it again. */
const underFade = { ...filling, willChange: 'transform' } as ImageStyle;
