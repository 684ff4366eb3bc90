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

/** A page of the introduction: a picture that says it all, and a button that leads on. */
export const introductionPage = (picture: PictureName, next: ScreenName): Content => [
  image(picture, { side: 0, above: 0, height: 600 }),
  button('次へ', navigate(next), { above: 32, borderRadius: 0 }),
];

/** Leads to the page before. Every page but the first has it under its button. */
export const pageBefore = textLink('←　戻る', back, { fontSize: 12, color: '#757575' });
