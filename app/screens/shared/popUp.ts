import { type Content, section } from '../../../authoring';

/** The settings of a screen that lies over the one beneath it. */
export const popUp = { background: 'rgba(255, 255, 255, 0)', centred: true };

/** The white card of a pop-up. */
export const card = (content: Content) =>
  section(content, { backgroundColor: '@primary', shadow: true, borderRadius: 8, gap: 16, padding: 20 });
