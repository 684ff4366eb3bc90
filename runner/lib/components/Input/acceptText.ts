import { toEmailAddress } from '../../../data/pure/toEmailAddress';
import type { InputAttributes } from '../../../definition/object';

/** The text as the field takes it; null where it doesn't. */
export function acceptText(text: string, { maxLength, inputType }: InputAttributes): string | null {
  if (maxLength && text.length > maxLength) return null;
  switch (inputType) {
    case 'number':
      return toNumberText(text);
    case 'email':
      return toEmailAddress(text);
    case 'lowercase':
      return text.toLowerCase();
    default:
      return text;
  }
}

/** The number, or what can become one, also where a price was pasted as "5,500円" or in full width; else null. */
function toNumberText(text: string): string | null {
  const plain = text.normalize('NFKC').trim();
  const number = plain.replace(/^¥|,(?=\d{3}(?!\d))|円$/g, '').trim();
  return /^[-+]?\d*\.?\d*$/.test(number) ? number : null;
}
