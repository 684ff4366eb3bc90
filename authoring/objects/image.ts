import type { BoxStyle } from '../../runner/definition/style';
import type { PictureName } from '../names';
import { ImageValue } from '../values/values';
import { type Common, describe, type ScreenObject, splitCommon } from './object';
import { type PictureSource, standIn, storedPicture } from './pictures';

interface Look extends BoxStyle, Common {
  readonly fit?: 'cover' | 'contain';
  /** Shown where the record has no picture. */
  readonly placeholder?: PictureName;
}

export function image(source: PictureSource, look: Look = {}): ScreenObject<'image'> {
  const { common, own } = splitCommon(look);
  const { fit = 'cover', placeholder, ...style } = own;
  const look_ = { ...style, imageResize: fit };
  if (source instanceof ImageValue) {
    return describe({
      type: 'image',
      common,
      size: width => ({ height: Math.round((width * 3) / 4) }),
      write: pen => ({
        attributes: {
          ...look_,
          imageType: 'dynamic',
          imageBinding: pen.bind(source.read, { options: standIn(placeholder, pen) }),
        },
      }),
    });
  }
  return describe({
    type: 'image',
    common,
    size: (width, { pictureNamed }) => {
      const picture = pictureNamed(source);
      return { height: Math.round((width * picture.height) / picture.width) };
    },
    write: pen => ({
      attributes: { ...look_, imageType: 'uploaded', filename1x: storedPicture(source, pen) },
    }),
  });
}
