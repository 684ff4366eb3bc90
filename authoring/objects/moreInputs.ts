import type { FileUploadAttributes, LocationInputAttributes } from '../../runner/definition/object';
import { FileValue, PlaceValue } from '../values/values';
import { field, HEIGHT, readInput } from './inputs';
import { type Common, describe, type ScreenObject, splitCommon } from './object';

interface Named extends Omit<Common, 'tap'> {
  readonly accessibleName: string;
}

/** Takes a file of any kind, which is then in `chosen`. */
export function fileUpload(
  options: FileUploadAttributes & Named,
): ScreenObject<'fileUpload'> & { readonly chosen: FileValue } {
  const { common, own } = splitCommon(options);
  const key = {};
  const object = describe({
    key,
    type: 'fileUpload',
    common,
    size: () => ({ height: 80 }),
    write: () => ({ attributes: { ...field, ...own } }),
  });
  return { ...object, chosen: new FileValue(readInput(key, 'file')) };
}

/** A field for a place, which is then in `chosen`. It suggests some while a person types. */
export function locationInput(
  options: Omit<LocationInputAttributes, 'accessibleName'> & Named,
): ScreenObject<'locationInput'> & { readonly chosen: PlaceValue } {
  const { common, own } = splitCommon(options);
  const key = {};
  const object = describe({
    key,
    type: 'locationInput',
    common,
    size: () => ({ height: HEIGHT }),
    write: () => ({ attributes: { ...field, icon: 'location-on', ...own } }),
  });
  return { ...object, chosen: new PlaceValue(readInput(key, 'location')) };
}
