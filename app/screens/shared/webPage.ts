import { type Content, type Text, webView } from '../../../authoring';
import { type BarIcons, titleBar } from './bars';

/** A page from outside below the bar. */
export const webPage = (title: Text, address: Text, barIcons: BarIcons = {}): Content => [
  titleBar(title, barIcons),
  webView(address),
];
