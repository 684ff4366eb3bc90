import type { AppDefinition } from '../../definition/app';
import type { FileValue } from '../../definition/record';
import { joinURL } from '../pure/addresses';
import { getMainDatasourceId } from '../pure/getMainDatasourceId';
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

/** Marks an input whose file is being read or uploaded. Until that is done, its earlier value counts. */
export const beginUpload =
  (key: string, preview = ''): FunctionAction<PendingUpload> =>
  (dispatch, getState) => {
    const pending: PendingUpload = { preview, _pending: true, previous: getValue(getState(), key) };
    dispatch(changeValue(key, pending));
    return pending;
  };

/**
 * Gives the input the stored file, or its earlier value again. False: the input no longer holds this upload,
 * since another file has been picked or the screen has been left.
 */
export const finishUpload =
  (key: string, pending: PendingUpload, stored: unknown = pending.previous): FunctionAction<boolean> =>
  (dispatch, getState) => {
    if (getRawValue(getState(), key) !== pending) return false;
    dispatch(stored === undefined ? resetValue(key) : changeValue(key, stored));
    return true;
  };

/** `counts`: the input still held this upload when it ended. */
type Upload = Reply<FileValue> & { readonly counts: boolean };

interface Runner {
  readonly getApp: () => Pick<AppDefinition, 'datasources'>;
  readonly getBaseURL: () => string;
}

/** Uploads what the person has picked and keeps the stored file as the input's value. */
const uploadTo =
  (storage: 'images' | 'files') =>
  (
    { getApp, getBaseURL }: Runner,
    key: string,
    { filename, base64, uri }: PickedFile,
  ): FunctionAction<Promise<Upload>> =>
  async dispatch => {
    const pending = dispatch(beginUpload(key, uri));
    const reply = await request<FileValue>({
      datasourceId: getMainDatasourceId(getApp()),
      url: joinURL(getBaseURL(), 'uploads', storage),
      method: 'post',
      body: { filename, data: base64 },
    });
    return { ...reply, counts: dispatch(finishUpload(key, pending, reply.ok ? reply.data : undefined)) };
  };

export const uploadImage = uploadTo('images');
export const uploadFile = uploadTo('files');
