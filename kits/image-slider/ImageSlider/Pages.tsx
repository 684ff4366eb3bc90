import { useState, type ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';
import { Picture } from '../../../ui/pictures/Picture';
import { Tappable } from '../../../ui/tap/Tappable';
import type { Pictures } from './manifest';
import type { Size } from './usePaging';

interface Props {
  readonly images: Pictures;
  /** The one on show. */
  readonly page: number;
  /** Of one page. */
  readonly size: Size;
  readonly scrollProps: ComponentProps<typeof ScrollView>;
}

/** The pictures side by side. Each loads when the one before it is on show, and then stays. */
export function Pages({ images, page, size, scrollProps }: Props) {
  const [reached, setReached] = useState(page + 1);
  if (page + 1 > reached) setReached(page + 1);
  return (
    <ScrollView
      horizontal
      pagingEnabled
      testID="pages"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      style={size}
      {...scrollProps}
    >
      {images.map(({ id, image, accessibleName, action }, index) => (
        <Tappable key={id} action={action} accessibleName={accessibleName}>
          {index <= reached ? <Picture source={image} style={size} /> : <View style={size} />}
        </Tappable>
      ))}
    </ScrollView>
  );
}
