import type { ImageBinding } from '../../runner/definition/binding';
import type { ImageValue as StoredImage } from '../../runner/definition/record';
import type { PictureName } from '../names';
import type { Scope } from '../values/scope';
import { ImageValue } from '../values/values';

/** A picture built into the app, by its name, or one that a record holds. */
export type PictureSource = PictureName | ImageValue;

export function storedPicture(name: PictureName, { pictureNamed }: Scope): StoredImage {
  const { asset, width, height } = pictureNamed(name);
  return { url: asset, filename: name, metadata: { width, height } };
}

export function writePicture(source: PictureSource, scope: Scope): ImageBinding {
  if (!(source instanceof ImageValue)) {
    return { type: 'imageBinding', imageType: 'uploaded', filename1x: storedPicture(source, scope) };
  }
  return { type: 'imageBinding', imageType: 'dynamic', binding: scope.bind(source.read) };
}
