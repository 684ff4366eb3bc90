import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppContext } from '../context/appContext';
import { getWindowSize } from '../context/windowSize';
import type { ScreenComponent } from '../definition/screen';

/** The picture behind the whole screen, if it has one. The browser places it by itself. */
export function ScreenBackground({ component }: { readonly component: ScreenComponent }) {
  const { getAssetURL, host } = useAppContext();
  const { backgroundImage, backgroundSize = 'cover' } = component;
  const { backgroundPositionX = 'center', backgroundPositionY = 'center' } = component;
  if (!backgroundImage) return null;
  const { width: w, height: h } = getWindowSize(host);
  const asset = getAssetURL(backgroundImage, { fit: 'crop', w, h });
  // A picture built into the app comes as a source already.
  const { uri } = (typeof asset === 'string' ? { uri: asset } : asset) as { readonly uri: string };
  const picture = {
    backgroundImage: `url("${uri.replaceAll('"', '%22')}")`,
    backgroundSize,
    backgroundPosition: `${backgroundPositionX} ${backgroundPositionY}`,
    backgroundRepeat: 'no-repeat',
  } as ViewStyle;
  return <View style={[StyleSheet.absoluteFill, picture]} aria-hidden />;
}
