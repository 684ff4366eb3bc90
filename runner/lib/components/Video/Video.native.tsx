import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView, type VideoContentFit } from 'expo-video';
import { useState } from 'react';
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import { backgroundStyles, borderStyles, shadowStyles } from '../../../branding/styles';
import type { BaseProps } from '../../../context/baseProps';
import { useScreenActivity } from '../../../context/screenActivity';
import { useBoundValue } from '../../../context/useBoundValue';
import type { ImageAttributes, VideoAttributes } from '../../../definition/object';
import { getPlayback, getVideo } from './getVideo';

/** A video in a frame. It starts at a tap on its thumbnail, or by itself, and only while its screen is on top. */
export function Video({ object, box }: BaseProps<'video'>) {
  const { attributes } = object;
  const { topScreen } = useScreenActivity();
  const { address, thumbnail, placeholder } = useBoundValue(getVideo, object);
  const [tapped, setTapped] = useState<string>();
  const [failed, setFailed] = useState<string>();
  const [loaded, setLoaded] = useState<string>();
  if (!topScreen) return null;

  const { playsByItself } = getPlayback(attributes);
  const isStarted = playsByItself || tapped === address;
  const hasFailed = failed === address;
  const isLoaded = loaded === address && !hasFailed;
  const { imageResize: resizeMode = 'cover', accessibleName = 'Video' } = attributes;
  const { backgroundColor } = backgroundStyles(attributes);
  const ground = backgroundColor === 'transparent' ? 'white' : backgroundColor;
  return (
    <View
      style={[
        box,
        // The system's player draws over rounded corners.
        borderStyles({ ...attributes, borderRadius: 0 }),
        shadowStyles(attributes),
        { backgroundColor: ground, opacity: attributes.opacity },
      ]}
    >
      {isStarted && !hasFailed && (
        <Player
          key={address}
          address={address}
          attributes={attributes}
          onLoad={() => setLoaded(address)}
          onFail={() => setFailed(address)}
        />
      )}
      {!isLoaded && !hasFailed && (
        <Pressable
          role="button"
          aria-label={accessibleName}
          disabled={isStarted}
          onPress={() => setTapped(address)}
          style={[StyleSheet.absoluteFill, styles.middle, { backgroundColor: ground }]}
        >
          {thumbnail && <Image source={thumbnail} resizeMode={resizeMode} style={styles.picture} />}
          {isStarted ? (
            <ActivityIndicator size="large" color="#aaaaaa" />
          ) : (
            <View style={styles.play}>
              <Icon name="play-arrow" size={48} color="#ffffff" />
            </View>
          )}
        </Pressable>
      )}
      {hasFailed && placeholder && (
        <Image source={placeholder} resizeMode={resizeMode} style={styles.picture} />
      )}
    </View>
  );
}

interface PlayerProps {
  readonly address: string;
  readonly attributes: VideoAttributes;
  readonly onLoad: () => void;
  readonly onFail: () => void;
}

function Player({ address, attributes, onLoad, onFail }: PlayerProps) {
  const { muted, loop, nativeControls } = getPlayback(attributes);
  const player = useVideoPlayer({ uri: address }, created => {
    created.muted = muted;
    created.loop = loop;
    created.play();
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onFail();
  });
  return (
    <VideoView
      player={player}
      nativeControls={nativeControls}
      fullscreenOptions={{ enable: false }}
      onFirstFrameRender={onLoad}
      contentFit={fits[attributes.imageResize ?? 'cover']}
      style={styles.picture}
    />
  );
}

const fits: Readonly<Record<NonNullable<ImageAttributes['imageResize']>, VideoContentFit>> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'contain',
};

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  play: {
    width: 75,
    height: 75,
    maxWidth: '100%',
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
