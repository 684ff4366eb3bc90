import { toEmailAddress } from '../../../data/pure/toEmailAddress';
import type { InputAttributes } from '../../../definition/object';

/** The text as the field takes it; null where it doesn't. */
export function acceptText(text: string, { maxLength, inputType }: InputAttributes): string | null {
  if (maxLength && text.length > maxLength) return null;
  switch (inputType) {
    case 'number':
      return validateNumberInputValue(text) ? text.trim() : null;
    case 'email':
      return toEmailAddress(text);
    case 'lowercase':
      return text.toLowerCase();
    default:
      return text;
  }
}

/** Whether the text is a number or can become one. Japanese keyboards also write digits in full width. */
const validateNumberInputValue = (text: string): boolean =>
  /^[-+]?\d*\.?\d*$/.test(text.normalize('NFKC').trim());
