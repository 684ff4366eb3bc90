import { type Content, label, type TextValue, webView, when } from '../../../authoring';

/** A page from outside between the bars. If its owner is known and has none, these words stand there. */
export const webPage = (address: TextValue, ownerName: TextValue, ifNone: string): Content => [
  when(ownerName.isFilled, when(address.isEmpty, label(ifNone, { above: 40, textAlignment: 'center' }))),
  webView(address),
];
