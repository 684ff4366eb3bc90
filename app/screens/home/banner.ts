import { type Actions, image, type PictureName } from '../../../authoring';

interface Options {
  readonly accessibleName: string;
  readonly tap: Actions;
}

/** A low picture as wide as the tiles. Its height leaves it space to grow on a wider phone. */
export const banner = (picture: PictureName, options: Options) =>
  image(picture, { ...options, fit: 'contain', height: 72, side: 16 });
