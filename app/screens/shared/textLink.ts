import { type Actions, label, together } from '../../../authoring';

type Look = NonNullable<Parameters<typeof label>[1]>;

/** Words in the middle that lead somewhere, with room for a finger around them. */
export const textLink = (text: string, tap: Actions, look: Look) =>
  together(label(text, { textAlignment: 'center', ...look }), { above: 8, padding: 14, tap });
