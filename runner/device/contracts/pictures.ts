import type { Answer } from './answer';

export interface Picture {
  /** Shows the picture on this device. */
  readonly uri: string;
  readonly base64: string;
  readonly name: string;
}

export type PictureFailure =
  | { readonly kind: 'cancelled' }
  /** The person has just said no. */
  | { readonly kind: 'refused' }
  /** Only the device's settings can allow it; tell the person. */
  | { readonly kind: 'blocked' }
  /** The device can't read the picture: another one may do. */
  | { readonly kind: 'unreadable' }
  | { readonly kind: 'failed'; readonly message: string };

/**
 * One picture that every phone can show: a photo becomes a JPEG of quality 0.7. That takes a moment: `onPicking` is
 * called before, as soon as there may be a picture.
 */
export interface Pictures {
  take(onPicking: () => void): Promise<Answer<Picture, PictureFailure>>;
  chooseFromLibrary(onPicking: () => void): Promise<Answer<Picture, PictureFailure>>;
}
