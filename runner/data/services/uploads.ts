import type { FileValue } from '../../definition/record';
import { joinURL } from '../pure/addresses';
import type { Reply } from '../pure/reply';
import type { FunctionAction } from '../store/dispatch';
import { changeValue, getRawValue, getValue, resetValue, type PendingUpload } from '../store/formInputs';
import { request } from './request';

export interface PickedFile {
  readonly filename: string;
  readonly base64: string;
  /** Shows a picture on this device while it is on its way. */
  readonly uri?: string;
}

/**
 * Uploads what the person has picked and keeps the stored file as the input's value. When that fails, the
 * value before it comes back.
 */
const uploadTo =
  (storage: 'images' | 'files') =>
  (
    baseURL: string,
    key: string,
    { filename, base64, uri = '' }: PickedFile,
  ): FunctionAction<Promise<Reply<FileValue>>> =>
  async (dispatch, getState) => {
    const previous = getValue(getState(), key);
    const pending: PendingUpload = { preview: uri, _pending: true, previous };
    dispatch(changeValue(key, pending));
    const reply = await request<FileValue>({
      datasourceId: Object.keys(getState().auth.tokens)[0],
      url: joinURL(baseURL, 'uploads', storage),
      method: 'post',
      body: { filename, data: base64 },
    });
    // Meanwhile another file may have been picked, or none be wanted any more.
    if (getRawValue(getState(), key) === pending) {
      const settled = reply.ok ? reply.data : previous;
      dispatch(settled === undefined ? resetValue(key) : changeValue(key, settled));
    }
    return reply;
  };

export const uploadImage = uploadTo('images');
export const uploadFile = uploadTo('files');
