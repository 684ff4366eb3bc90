import {
  back,
  button,
  type Content,
  image,
  navigate,
  type PictureName,
  type ScreenName,
} from '../../../authoring';
import { textLink } from '../shared/textLink';

/** A page of the introduction: its picture says it all. */
export const introductionPage = (picture: PictureName, next: ScreenName): Content => [
  image(picture, { side: 0, above: 0, height: 600 }),
  button('次へ', navigate(next), { above: 32 }),
];

/** Under the button of every page but the first. */
export const pageBefore = textLink('←　戻る', back, { fontSize: 12, color: '#757575' });
