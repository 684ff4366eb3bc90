import { useState } from 'react';
import { Image, StyleSheet, type ImageResizeMode, type ImageStyle, type StyleProp } from 'react-native';
import type { ResolvedImage } from '../../runner/definition/kit';
import { useRetries } from '../useRetries';
import { inDrawnSize, type DrawnSize } from './inDrawnSize';

interface Props {
  readonly source: ResolvedImage | undefined;
  readonly style?: StyleProp<ImageStyle>;
  readonly resizeMode?: ImageResizeMode;
  /** What the image host is asked for, in points; else the size that the style gives. */
  readonly delivery?: DrawnSize | undefined;
  /** What it is called, where nothing around it says it. */
  readonly name?: string | undefined;
  readonly onLoad?: () => void;
}

/** A picture; its place is grey until it has loaded. */
export function Picture({
  source,
  style,
  resizeMode = 'cover',
  delivery = sizeOf(style),
  name,
  onLoad,
}: Props) {
  const asked = source && delivery ? inDrawnSize(source, delivery) : source;
  const key = typeof asked === 'object' ? asked.uri : asked;
  const [loaded, setLoaded] = useState<typeof key>();
  const { tries, onFail } = useRetries();
  // What is built in is there at once, and may have no ground of its own.
  const isWaiting = (resizeMode === 'cover' || typeof asked === 'object') && loaded !== key;
  return (
    <Image
      key={tries}
      // The picture at an address never changes.
      source={typeof asked === 'object' ? { cache: 'force-cache', ...asked } : asked}
      resizeMode={resizeMode}
      style={[!source ? styles.missing : isWaiting && styles.waiting, style]}
      onLoad={() => {
        setLoaded(key);
        onLoad?.();
      }}
      onError={onFail}
      accessible={name !== undefined}
      aria-label={name}
    />
  );
}

function sizeOf(style: StyleProp<ImageStyle>): DrawnSize | undefined {
  const { width, height } = StyleSheet.flatten(style) ?? {};
  if (typeof width !== 'number' || typeof height !== 'number') return undefined;
  return { w: Math.ceil(width), h: Math.ceil(height), fit: 'crop' };
}

const styles = StyleSheet.create({
  missing: { backgroundColor: '#cccccc' },
  waiting: { backgroundColor: '#f5f2ec' },
});
