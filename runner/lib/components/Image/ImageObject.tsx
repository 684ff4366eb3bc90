import { Dimensions, PixelRatio } from 'react-native';
import type { BaseProps } from '../../../context/baseProps';
import { useBoundValue } from '../../../context/useBoundValue';
import type { ResolvedImage } from '../../../definition/kit';
import { isTappable } from '../../../objects/ActionWrapper';
import { SectionObject } from '../../../objects/SectionObject';
import { getPicture } from './getPicture';
import { PictureView } from './PictureView';

/** A picture in a frame, behind the objects that stand on it. */
export function ImageObject(props: BaseProps<'image'>) {
  const { object } = props;
  const { imageResize = 'cover', accessibleName } = object.attributes;
  const picture = useBoundValue(getPicture, object, object.id);
  const background = picture && (
    <PictureView
      // Another picture fades in anew.
      key={typeof picture.source === 'number' ? picture.source : picture.source.uri}
      source={inDrawnSize(picture.source, props)}
      blurHash={picture.blurHash}
      resizeMode={imageResize}
      name={isTappable(object) ? undefined : accessibleName}
    />
  );
  return <SectionObject {...props} background={background} />;
}

/** Only the upload host makes pictures to measure; its addresses carry "orient". */
function inDrawnSize(source: ResolvedImage, { object, component }: BaseProps<'image'>): ResolvedImage {
  if (typeof source === 'number' || !String(source.uri).endsWith('?orient')) return source;
  const { width, height, imageResize = 'cover' } = object.attributes;
  const isFixed = object.responsivity.horizontalScaling === 'FIXED';
  const drawnWidth = isFixed ? width : Math.ceil((width * Dimensions.get('window').width) / component.width);
  const fit = imageResize === 'cover' ? '&fit=crop' : '';
  return { uri: `${source.uri}&w=${drawnWidth}&h=${Math.ceil(height)}&dpr=${PixelRatio.get()}${fit}` };
}
