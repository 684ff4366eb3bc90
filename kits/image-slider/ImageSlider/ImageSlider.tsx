/*
 * Finds out how large the slider is and draws the carousel only once that is known and there are
 * pictures. Each later layout updates the size.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImageSliderCarousel } from './ImageSliderCarousel';
import type { ImageSliderProps, Pictures } from './manifest';
import type { Size } from './usePaging';

const noPictures: Pictures = [];

/** Pictures to page through sideways, one at a time. */
export function ImageSlider({ images = noPictures, ...props }: ImageSliderProps) {
  const { _drawnWidth: width, _height: height } = props;
  // A width known beforehand allows drawing at once, without waiting for onLayout. A layout of the
  // same size returns the known object, so React has nothing to draw anew.
  const [size, setSize] = useState<Size | undefined>(width === undefined ? undefined : { width, height });
  return (
    <View
      style={styles.area}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize(known =>
          known?.width === layout.width && known.height === layout.height
            ? known
            : { width: layout.width, height: layout.height },
        )
      }
    >
      {size && images.length > 0 && <ImageSliderCarousel {...props} images={images} size={size} />}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
});
