import { attempt } from './attempt';
import { chooseFile, readAsBase64 } from './chooseFile';
import type { Answer } from './contracts/answer';
import type { Picture, PictureFailure, Pictures } from './contracts/pictures';

export type * from './contracts/pictures';

export const pictures: Pictures = {
  /** Opens the camera on phones; other browsers let the person choose a file. */
  take: onPicking => pictureFrom(chooseFile({ accept: 'image/*', capture: 'environment' }), onPicking),
  chooseFromLibrary: onPicking => pictureFrom(chooseFile({ accept: 'image/*' }), onPicking),
};

async function pictureFrom(
  choice: Promise<File | null>,
  onPicking: () => void,
): Promise<Answer<Picture, PictureFailure>> {
  const file = await choice;
  if (!file) return { ok: false, failure: { kind: 'cancelled' } };
  onPicking();
  const read = await attempt(async () => readAsBase64(await lighter(file)));
  if (!read.ok) return { ok: false, failure: { kind: 'failed', ...read.failure } };
  const uri = `data:${file.type};base64,${read.data}`;
  return { ok: true, data: { uri, base64: read.data, name: file.name } };
}

/** Photos come from the camera at several megabytes; the phone app's picker makes them smaller as well. */
async function lighter(file: File): Promise<Blob> {
  if (file.type !== 'image/jpeg') return file;
  const photo = await createImageBitmap(file);
  const canvas = document.createElement('canvas');
  canvas.width = photo.width;
  canvas.height = photo.height;
  canvas.getContext('2d')?.drawImage(photo, 0, 0);
  photo.close();
  const smaller = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 0.7));
  return smaller && smaller.size < file.size ? smaller : file;
}
