import type { LabelAttributes } from '../../runner/definition/object';
import { getLineHeight } from '../../runner/definition/style';
import { type Text, writeText } from '../values/text';
import { type Common, describe, type ScreenObject, splitCommon } from './object';

type Look = Omit<LabelAttributes, 'text'> & Common;

export function label(text: Text, look: Look = {}): ScreenObject<'label'> {
  const { common, own } = splitCommon(look);
  const style = { color: '@text', fontFamily: '@body', fontSize: 14, ...own };
  return describe({
    type: 'label',
    common,
    size: width => ({
      height: linesOf(text, style.fontSize, width) * getLineHeight(style.fontSize),
      grows: true,
    }),
    write: writer => ({ attributes: { ...style, text: writeText(text, writer) } }),
  });
}

/** A guess, so that little moves once the drawn text has been measured. */
function linesOf(text: Text, fontSize: number, width: number): number {
  const fixed = [text]
    .flat()
    .map(part => (typeof part === 'string' ? part : '0000'))
    .join('');
  const lines = fixed.split('\n').map(line => Math.ceil((widthInLetters(line) * fontSize) / width) || 1);
  return lines.reduce((sum, count) => sum + count, 0);
}

const NARROW = 0.55;

function widthInLetters(line: string): number {
  let letters = 0;
  for (const letter of line) letters += letter < '\u2000' ? NARROW : 1;
  return letters;
}
