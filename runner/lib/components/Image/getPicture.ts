/*
 * Chooses the source for an image object by going through its possibilities in order: a written or
 * composed address, a bound field, a picture set by a binding on the object, and last the file
 * uploaded with the app. An address ends the search whether or not it gives a picture, while the
 * bindings can let it go on. Whatever is found passes through pictureFrom, which adds the blurred
 * preview if the value holds one.
 */
import { PixelRatio } from 'react-native';
import type { BindingEvalContext } from '../../../data/bindings/context';
import { evaluateBinding, getObjectBinding } from '../../../data/bindings/evaluate';
import { isRecord } from '../../../data/pure/recordPaths';
import type { StoreState } from '../../../data/store/state';
import type { ResolvedImage } from '../../../definition/kit';
import type { ImageAttributes, LayoutObjectOf } from '../../../definition/object';
import type { ImageValue } from '../../../definition/record';
import { assetSource, placeholderSource, secured, storedSource } from './imageSource';

interface Picture {
  readonly source: ResolvedImage;
  /** A blurred preview, to be shown until the picture is there. */
  readonly blurHash?: string | undefined;
}

type ImageObject = Pick<LayoutObjectOf<'image'>, 'id' | 'attributes' | 'dataBinding' | 'imageId'>;

/** The picture that an image object shows now, if there is one. */
export function getPicture(
  state: StoreState,
  object: ImageObject,
  context: BindingEvalContext,
): Picture | undefined {
  const { imageType, imageURL, imageBinding } = object.attributes;
  const placeholder = () => pictureFrom(undefined, placeholderSource(imageBinding?.options, context));

  if (imageType === 'url') {
    // An address that the screen's author wrote is used exactly as written.
    if (typeof imageURL === 'string') return pictureFrom(undefined, imageURL ? { uri: imageURL } : undefined);
    const address = evaluateBinding(state, imageURL, context);
    // A composed address can evaluate to something else than text, or to an empty one; both count
    // as no picture.
    const source = typeof address === 'string' && address ? { uri: secured(address, context) } : undefined;
    return pictureFrom(undefined, source) ?? placeholder();
  }
  if (imageType === 'dynamic') {
    const value = evaluateBinding(state, imageBinding, context);
    const picture = pictureFrom(value, storedSource(value, context)) ?? placeholder();
    // An empty field ends the search only if its binding has no options; with them, the object's
    // own binding and the uploaded file still get their turn.
    if (picture || !imageBinding?.options) return picture;
  }
  if (object.dataBinding?.bindingType === 'setImage') {
    const value = getObjectBinding(state, object, context);
    const picture = pictureFrom(value, storedSource(value, context));
    // An empty binding hides the uploaded file unless the object asks for it as the default.
    if (picture || !object.dataBinding.includeDefault) return picture;
  }
  const uploaded = uploadedFor(object, PixelRatio.get());
  return pictureFrom(uploaded, assetSource(uploaded, context));
}

/**
 * A plain address has no metadata, so only a record can bring a preview.
 */
const pictureFrom = (value: unknown, source: ResolvedImage | undefined): Picture | undefined =>
  source === undefined
    ? undefined
    : { source, blurHash: isRecord(value) ? (value as unknown as ImageValue).metadata?.blurHash : undefined };

/**
 * For each density the order of preference: the exact file, then finer ones, then coarser ones.
 * With 2 wanted and only 1 and 3 there, 3 is taken.
 */
const byDensity = {
  1: ['filename1x', 'filename2x', 'filename3x'],
  2: ['filename2x', 'filename3x', 'filename1x'],
  3: ['filename3x', 'filename2x', 'filename1x'],
} as const;

/** The file that fits the screen's pixels best: rather too fine than too coarse. */
export function uploadedFor(
  { imageId, attributes }: { readonly imageId?: string; readonly attributes: ImageAttributes },
  pixelRatio: number,
): ImageValue | string | undefined {
  // 2.6 rounds to 3, and 3.5 rounds to 4 but is held to 3, the finest there is.
  const density = Math.min(3, Math.max(1, Math.round(pixelRatio))) as 1 | 2 | 3;
  if (imageId) return `${imageId}@${density}x.png`;
  // An empty file name is passed over like a missing one.
  const fitting = byDensity[density].find(file => attributes[file]);
  return fitting && attributes[fitting];
}
