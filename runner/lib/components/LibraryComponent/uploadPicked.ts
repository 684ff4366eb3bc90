import type { RunnerContext } from '../../../context/runnerContext';
import { toText } from '../../../data/bindings/conditions';
import { isRecord } from '../../../data/pure/recordPaths';
import { uploadFile, uploadImage } from '../../../data/services/uploads';
import type { ManifestProp } from '../../../definition/kit';
import type { FileValue } from '../../../definition/record';
import { alerts } from '../../../device/alerts';
import { files } from '../../../device/files';
import { errorUploadingFileMessages } from '../../../messages/fileMessages';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import { errorUploadingImageMessages } from '../../../messages/pictureMessages';

export const isUpload = ({ type }: ManifestProp): boolean => type === 'image' || type === 'file';

/**
 * Uploads the file that a kit hands over and keeps it in the store under the key. Null: that failed, and the
 * person has been told, or another file has been picked meanwhile.
 */
export async function uploadPicked(
  picked: unknown,
  { type }: ManifestProp,
  key: string,
  runner: RunnerContext,
): Promise<FileValue | null> {
  const [upload, messages] =
    type === 'image' ? [uploadImage, errorUploadingImageMessages] : [uploadFile, errorUploadingFileMessages];
  const { filename, data, uri } = isRecord(picked) ? picked : {};
  const content = data ? withoutPrefix(toText(data)) : await files.readAsBase64(toText(uri));
  const reply =
    content.ok &&
    (await runner
      .getStore()
      .dispatch(upload(runner, key, { filename: toText(filename), base64: content.data, uri: toText(uri) })));
  if (reply && !reply.counts) return null;
  if (reply && reply.ok) return reply.data;

  console.error('ERROR UPLOADING FILE:', reply ? reply.failure : content);
  const { title, body } = getLocalizedText(messages);
  void alerts.show({ title, message: body });
  return null;
}

const withoutPrefix = (data: string) => ({ ok: true, data: data.replace(/^data:[^,]*,/, '') }) as const;
