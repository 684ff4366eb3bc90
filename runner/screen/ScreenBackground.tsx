import { Dimensions, Image, StyleSheet } from 'react-native';
import { useAppContext } from '../context/appContext';
import type { ScreenComponent } from '../definition/screen';

/** The picture behind the whole screen, if it has one. */
export function ScreenBackground({ component }: { readonly component: ScreenComponent }) {
  const { getAssetURL } = useAppContext();
  const { backgroundImage, backgroundSize = 'cover' } = component;
  if (!backgroundImage) return null;
  const { width: w, height: h } = Dimensions.get('window');
  const asset = getAssetURL(backgroundImage, { fit: 'crop', w, h });
  const source = typeof asset === 'number' ? asset : { uri: asset };
  return <Image source={source} resizeMode={backgroundSize} style={styles.picture} aria-hidden />;
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
