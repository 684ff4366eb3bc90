import { back, type Content, label, section } from '../../../authoring';

/** The settings of a screen that shows over another one. */
export const popUp = { background: 'rgba(255, 255, 255, 0)', centred: true };

/** The white card of a pop-up. */
export const card = (content: Content) =>
  section(content, { backgroundColor: '@primary', shadow: true, borderRadius: 8, gap: 16, padding: 20 });

/** A card with a message and a button. A tap on the message closes it. */
export const messageCard = (message: string, answer: Content) =>
  card([label(message, { fontSize: 16, color: 'rgba(0, 0, 0, 1)', tap: back }), answer]);
