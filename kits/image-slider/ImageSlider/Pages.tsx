import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { Picture } from '../../shared/Picture';
import { Tappable } from '../../shared/Tappable';
import type { Pictures } from './manifest';
import type { Size } from './usePaging';

interface Props {
  readonly images: Pictures;
  /** Of one page. */
  readonly size: Size;
  readonly scrollProps: ComponentProps<typeof ScrollView>;
}

export const Pages = ({ images, size, scrollProps }: Props) => (
  <ScrollView
    horizontal
    pagingEnabled
    testID="pages"
    showsHorizontalScrollIndicator={false}
    scrollEventThrottle={16}
    style={size}
    {...scrollProps}
  >
    {images.map(({ id, image, accessibleName, action }) => (
      <Tappable key={id} action={action} accessibleName={accessibleName}>
        <Picture source={image} style={size} />
      </Tappable>
    ))}
  </ScrollView>
);
