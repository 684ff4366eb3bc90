/*
 * Draws an image object: the source is looked up from the store, asked for in the size at which it
 * will be drawn, and handed to a Shape as its background. Without a picture the Shape is drawn all
 * the same, just without a background.
 */
import { inDrawnSize, type DrawnSize } from '../../../../ui/pictures/inDrawnSize';
import type { BaseProps } from '../../../context/baseProps';
import type { HostSettings } from '../../../context/hostSettings';
import { useRunnerContext } from '../../../context/runnerContext';
import { useBoundValue } from '../../../context/useBoundValue';
import { getWindowSize } from '../../../context/windowSize';
import { timingsWrapper } from '../../../data/pure/stepTimes';
import { isTappable } from '../../ActionWrapper';
import { Shape } from '../Shape/Shape';
import { getPicture } from './getPicture';
import { PictureView } from './PictureView';

/** A picture in a frame, behind the objects that stand on it. */
export const ImageObject = timingsWrapper(function ImageObject(props: BaseProps<'image'>) {
  const { object } = props;
  const { host } = useRunnerContext();
  const { imageResize = 'cover', accessibleName } = object.attributes;
  const picture = useBoundValue(findPicture, object);
  const background = picture && (
    <PictureView
      // Another picture fades in anew.
      key={typeof picture.source === 'number' ? picture.source : picture.source.uri}
      source={inDrawnSize(picture.source, sizeOf(props, host))}
      blurHash={picture.blurHash}
      resizeMode={imageResize}
      name={isTappable(object) ? undefined : accessibleName}
    />
  );
  return <Shape {...props} background={background} />;
}, 'image: render');

const findPicture = timingsWrapper(getPicture, 'image: getPicture');

function sizeOf({ object, component }: BaseProps<'image'>, host: HostSettings): DrawnSize {
  // The default must match the one in ImageObject, or the source would be asked for with another
  // fit than the view draws.
  const { width, height, imageResize = 'cover' } = object.attributes;
  const isFixed = object.responsivity.horizontalScaling === 'FIXED';
  // Unless it is fixed, the width grows with the window while the height stays: 100 on a component
  // 375 wide becomes 200 in a window of 750.
  const drawnWidth = isFixed ? width : (width * getWindowSize(host).width) / component.width;
  return {
    w: Math.ceil(drawnWidth),
    h: Math.ceil(height),
    ...(imageResize === 'cover' && { fit: 'crop' }),
  };
}
