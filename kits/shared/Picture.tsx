import { Image, PixelRatio, StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import type { ResolvedImage } from '../../runner/definition/kit';

interface Props {
  readonly source: ResolvedImage | undefined;
  readonly style?: StyleProp<ImageStyle>;
  readonly resizeMode?: 'cover' | 'contain';
  /** What the image host is asked for, in points; else the size that the style gives. */
  readonly delivery?: Delivery;
}

interface Delivery {
  readonly w?: number;
  readonly h?: number;
  readonly fit?: 'crop';
}

/** A picture in its place; a grey ground until it is there. */
export function Picture({ source, style, resizeMode = 'cover', delivery = sizeOf(style) }: Props) {
  const ground = !source ? styles.missing : resizeMode === 'cover' && styles.waiting;
  return (
    <Image
      source={source && delivery ? askFor(source, delivery) : source}
      resizeMode={resizeMode}
      style={[ground, style]}
      alt=""
    />
  );
}

function sizeOf(style: StyleProp<ImageStyle>): Delivery | undefined {
  const { width, height } = StyleSheet.flatten(style) ?? {};
  if (typeof width !== 'number' || typeof height !== 'number') return undefined;
  return { w: Math.ceil(width), h: Math.ceil(height), fit: 'crop' };
}

/** Only the image host knows these parameters; its addresses carry "orient". */
function askFor(source: ResolvedImage, delivery: Delivery): ResolvedImage {
  if (typeof source === 'number' || !/[?&]orient\b/.test(source.uri)) return source;
  const asked = Object.entries({ ...delivery, dpr: PixelRatio.get() });
  return { uri: `${source.uri}${asked.map(([name, value]) => `&${name}=${value}`).join('')}` };
}

const styles = StyleSheet.create({
  missing: { backgroundColor: '#cccccc' },
  waiting: { backgroundColor: '#eeeeee' },
});
