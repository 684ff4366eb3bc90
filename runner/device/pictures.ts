import * as ImagePicker from 'expo-image-picker';
import { toAnswer } from './toAnswer';
import type { Answer } from './contracts/answer';
import type { Picture, PictureFailure, Pictures } from './contracts/pictures';

export type * from './contracts/pictures';

const options: ImagePicker.ImagePickerOptions = { mediaTypes: ['images'], quality: 0.7, base64: true };

export const pictures: Pictures = {
  async take(onPicking) {
    const refusal = await askForCamera();
    if (refusal) return refusal;
    onPicking();
    return pictureFrom(() => ImagePicker.launchCameraAsync(options));
  },
  chooseFromLibrary(onPicking) {
    onPicking();
    return pictureFrom(() => ImagePicker.launchImageLibraryAsync(options));
  },
};

async function askForCamera() {
  const before = await toAnswer(ImagePicker.getCameraPermissionsAsync);
  if (before.ok && before.data.granted) return null;
  if (before.ok && !before.data.canAskAgain) return failed({ kind: 'blocked' });
  const asked = await toAnswer(ImagePicker.requestCameraPermissionsAsync);
  if (!asked.ok) return failed({ kind: 'failed', ...asked.failure });
  return asked.data.granted ? null : failed({ kind: 'refused' });
}

async function pictureFrom(
  pick: () => Promise<ImagePicker.ImagePickerResult>,
): Promise<Answer<Picture, PictureFailure>> {
  const answer = await toAnswer(pick);
  if (!answer.ok) return failed({ kind: 'failed', ...answer.failure });
  const picked = answer.data.assets?.[0];
  if (!picked) return failed({ kind: 'cancelled' });
  const { uri, base64, fileName } = picked;
  if (!base64) return failed({ kind: 'unreadable' });
  return { ok: true, data: { uri, base64, name: fileName || uri.slice(uri.lastIndexOf('/') + 1) } };
}

const failed = (failure: PictureFailure) => ({ ok: false, failure }) as const;
