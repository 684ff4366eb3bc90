import { type Actions, back, type Content, type Text, webView } from '../../../authoring';
import { titleBar } from './bars';

/** A page from outside below the bar. */
export const webPage = (title: Text, address: Text, arrow: Actions = back): Content => [
  titleBar(title, { arrow }),
  webView(address),
];
