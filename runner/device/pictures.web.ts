import { toAnswer } from './toAnswer';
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
  const read = await toAnswer(async () => {
    const picture = await toShowable(file);
    return { type: picture.type, base64: await readAsBase64(picture) };
  });
  if (!read.ok) return { ok: false, failure: { kind: 'unreadable' } };
  const { type, base64 } = read.data;
  return { ok: true, data: { uri: `data:${type};base64,${base64}`, base64, name: file.name } };
}

/** Every phone shows these; redrawn, they would lose what moves or shines through. */
const keptTypes = ['image/png', 'image/gif', 'image/webp'];

/** Some browsers draw nothing larger. */
const MOST_PIXELS = 4096 ** 2;

/** Fails for what the browser can't read. */
async function toShowable(file: File): Promise<Blob> {
  const photo = await createImageBitmap(file);
  const picture = keptTypes.includes(file.type) ? file : await redraw(photo);
  photo.close();
  return picture;
}

/** Photos come from the camera at several megabytes, or in a form that only some phones can show. */
async function redraw(photo: ImageBitmap): Promise<Blob> {
  const scale = Math.min(1, Math.sqrt(MOST_PIXELS / (photo.width * photo.height)));
  const canvas = document.createElement('canvas');
  canvas.width = Math.floor(photo.width * scale);
  canvas.height = Math.floor(photo.height * scale);
  canvas.getContext('2d')?.drawImage(photo, 0, 0, canvas.width, canvas.height);
  return new Promise((resolve, reject) => {
    const take = (jpeg: Blob | null) => (jpeg ? resolve(jpeg) : reject(new Error('It could not be drawn')));
    canvas.toBlob(take, 'image/jpeg', 0.7);
  });
}
