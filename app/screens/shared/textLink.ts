import { type Actions, label, together } from '../../../authoring';

type Look = NonNullable<Parameters<typeof label>[1]>;

/** Centred text that does something when tapped, with enough space around it for a finger. */
export const textLink = (text: string, tap: Actions, look: Look) =>
  together(label(text, { textAlignment: 'center', ...look }), { above: 8, padding: 14, tap });
