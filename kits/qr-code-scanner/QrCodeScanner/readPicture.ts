import { scanFromURLAsync } from 'expo-camera';
import type { ImagePickerAsset } from 'expo-image-picker';

/** The text of the QR code in a picture. */
export async function readPicture({ uri }: ImagePickerAsset): Promise<string | undefined> {
  const [code] = await scanFromURLAsync(uri, ['qr']);
  return code?.data;
}
