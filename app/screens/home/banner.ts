import { type Actions, image, type PictureName } from '../../../authoring';

interface Lead {
  readonly accessibleName: string;
  readonly tap: Actions;
}

/** A low picture as wide as the tiles. Its height leaves room to grow with a wider phone. */
export const banner = (picture: PictureName, lead: Lead) =>
  image(picture, { ...lead, fit: 'contain', height: 88, side: 16 });
