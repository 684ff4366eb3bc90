import type { RunnerContext } from '../../../context/runnerContext';
import { toText } from '../../../data/bindings/conditions';
import { isRecord } from '../../../data/pure/recordPaths';
import { uploadFile, uploadImage } from '../../../data/services/uploads';
import { resetValue } from '../../../data/store/formInputs';
import type { ManifestProp } from '../../../definition/kit';
import type { FileValue } from '../../../definition/record';
import { alerts } from '../../../device/alerts';
import { files } from '../../../device/files';

export const isUpload = ({ type }: ManifestProp): boolean => type === 'image' || type === 'file';

/** Uploads the file that a kit hands over. Null: that failed, and the person has been told. */
export async function uploadPicked(
  picked: unknown,
  { type }: ManifestProp,
  key: string,
  { getStore, getBaseURL }: RunnerContext,
): Promise<FileValue | null> {
  const { filename, data, uri } = isRecord(picked) ? picked : {};
  const content = data
    ? ({ ok: true, data: toText(data).replace(/^data:[^,]*,/, '') } as const)
    : await files.readAsBase64(toText(uri));
  if (content.ok) {
    const { dispatch } = getStore();
    const upload = type === 'image' ? uploadImage : uploadFile;
    const reply = await dispatch(
      upload(getBaseURL(), key, { filename: toText(filename), base64: content.data }),
    );
    dispatch(resetValue(key));
    if (reply.ok) return { ...reply.data, filename: toText(filename) };
  }
  console.error('ERROR UPLOADING FILE:', content.ok ? 'refused or unanswered' : content.failure);
  void alerts.show({ title: 'Upload failed', message: 'Please try again.' });
  return null;
}
