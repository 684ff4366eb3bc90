import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useAppContext } from '../context/appContext';
import { getWindowSize, useWindowSize } from '../context/windowSize';
import type { ScreenComponent } from '../definition/screen';
import { placePicture, type Size } from './placePicture';

/** The picture behind the whole screen, if it has one. */
export function ScreenBackground({ component }: { readonly component: ScreenComponent }) {
  const { getAssetURL, host } = useAppContext();
  const window = useWindowSize();
  const [picture, setPicture] = useState<Size>();
  const { backgroundImage, backgroundSize = 'cover' } = component;
  const { backgroundPositionX: x = 'center', backgroundPositionY: y = 'center' } = component;
  if (!backgroundImage) return null;
  const { width: w, height: h } = getWindowSize(host);
  const asset = getAssetURL(backgroundImage, { fit: 'crop', w, h });
  const isCentred = x === 'center' && y === 'center';
  return (
    <Image
      source={typeof asset === 'number' ? asset : { uri: asset }}
      resizeMode={backgroundSize}
      onLoad={({ nativeEvent }) => setPicture(nativeEvent.source)}
      style={[
        styles.picture,
        !isCentred &&
          (picture ? placePicture(picture, window, { size: backgroundSize, x, y }) : styles.unknown),
      ]}
      aria-hidden
    />
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  // Where it belongs is known once it has loaded.
  unknown: { opacity: 0 },
});
