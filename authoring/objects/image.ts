import type { BindingOptions } from '../../runner/definition/binding';
import type { ImageAttributes } from '../../runner/definition/object';
import type { BoxStyle } from '../../runner/definition/style';
import type { PictureName } from '../names';
import { ImageValue } from '../values/values';
import { type Common, describe, type Writer, type Pictures, type ScreenObject, splitCommon } from './object';
import { type PictureSource, storedPicture } from './pictures';

interface Look extends BoxStyle, Common {
  readonly fit?: 'cover' | 'contain';
  /** Shown where the record has no picture. */
  readonly placeholder?: PictureName;
}

export function image(source: PictureSource, look: Look = {}): ScreenObject<'image'> {
  const { common, own } = splitCommon(look);
  const { fit = 'cover', placeholder, ...style } = own;
  return describe({
    type: 'image',
    common,
    size: (width, pictures) => ({ height: Math.round(width * heightPerWidth(source, pictures)) }),
    write: writer => ({
      attributes: { ...style, imageResize: fit, ...writeSource(source, placeholder, writer) },
    }),
  });
}

/** A record's picture can have any shape. */
function heightPerWidth(source: PictureSource, { pictureNamed }: Pictures): number {
  if (source instanceof ImageValue) return 3 / 4;
  const { width, height } = pictureNamed(source);
  return height / width;
}

function writeSource(
  source: PictureSource,
  placeholder: PictureName | undefined,
  writer: Writer,
): Pick<ImageAttributes, 'imageType' | 'imageBinding' | 'filename1x'> {
  if (!(source instanceof ImageValue)) {
    return { imageType: 'uploaded', filename1x: storedPicture(source, writer) };
  }
  return {
    imageType: 'dynamic',
    imageBinding: writer.bind(source.read, { options: placeholderOptions(placeholder, writer) }),
  };
}

const placeholderOptions = (name: PictureName | undefined, { pictureNamed }: Pictures): BindingOptions =>
  name ? { placeholderImageEnabled: true, placeholderImage: pictureNamed(name).asset } : {};
