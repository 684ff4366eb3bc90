import type { FileValue } from '../../definition/record';
import { joinURL } from '../pure/addresses';
import type { Reply } from '../pure/reply';
import type { FunctionAction } from '../store/dispatch';
import { changeValue, getRawValue, getValue, resetValue, type PendingUpload } from '../store/formInputs';
import { request } from './request';

interface PickedFile {
  readonly filename: string;
  readonly base64: string;
  /** Shows a picture on this device while it is on its way. */
  readonly uri?: string;
}

/** Holds an input's place for a file that is being read or uploaded. Its value counts on meanwhile. */
export const beginUpload =
  (key: string, preview = ''): FunctionAction<PendingUpload> =>
  (dispatch, getState) => {
    const place: PendingUpload = { preview, _pending: true, previous: getValue(getState(), key) };
    dispatch(changeValue(key, place));
    return place;
  };

/**
 * Gives the place to the stored file, or back to the value before. False: it is taken, since another file
 * was picked meanwhile, or gone with its screen.
 */
export const finishUpload =
  (key: string, place: PendingUpload, stored: unknown = place.previous): FunctionAction<boolean> =>
  (dispatch, getState) => {
    if (getRawValue(getState(), key) !== place) return false;
    dispatch(stored === undefined ? resetValue(key) : changeValue(key, stored));
    return true;
  };

/** `counts`: the file has had the input's place until the end. */
type Upload = Reply<FileValue> & { readonly counts: boolean };

/** Uploads what the person has picked and keeps the stored file as the input's value. */
const uploadTo =
  (storage: 'images' | 'files') =>
  (baseURL: string, key: string, { filename, base64, uri }: PickedFile): FunctionAction<Promise<Upload>> =>
  async (dispatch, getState) => {
    const place = dispatch(beginUpload(key, uri));
    const reply = await request<FileValue>({
      datasourceId: Object.keys(getState().auth.tokens)[0],
      url: joinURL(baseURL, 'uploads', storage),
      method: 'post',
      body: { filename, data: base64 },
    });
    return { ...reply, counts: dispatch(finishUpload(key, place, reply.ok ? reply.data : undefined)) };
  };

export const uploadImage = uploadTo('images');
export const uploadFile = uploadTo('files');
