import { language } from '../device/language';
import { getLocalizedText } from './getLocalizedText';
import { takePhotoMessages } from './pictureMessages';

test.each([
  ['ja', '写真を撮る'],
  ['th', 'Take Photo'],
  ['constructor', 'Take Photo'],
])('a device set to "%s" reads "%s"', (code, text) => {
  jest.spyOn(language, 'code').mockReturnValue(code);
  expect(getLocalizedText(takePhotoMessages).body).toBe(text);
});
