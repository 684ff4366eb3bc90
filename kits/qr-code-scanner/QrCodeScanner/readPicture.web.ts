import type { ImagePickerAsset } from 'expo-image-picker';
import { createReader } from './createReader';

/** The text of the QR code in a picture. */
export async function readPicture({ file }: ImagePickerAsset): Promise<string | undefined> {
  const [reader, picture] = await Promise.all([createReader(), createImageBitmap(file!)]);
  const [code] = await reader.detect(picture);
  picture.close();
  return code?.rawValue;
}
