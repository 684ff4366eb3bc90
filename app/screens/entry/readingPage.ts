import { type Content, label } from '../../../authoring';
import { titleBar } from '../shared/bars';

/** One long text to scroll through. */
export const readingPage = (title: string, text: string): Content => [
  titleBar(title),
  label(text, { above: 24, fontSize: 16, fontWeight: 500 }),
];
