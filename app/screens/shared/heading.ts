import { label, type Text } from '../../../authoring';

/** The heading of a part of a screen. */
export const heading = (text: Text, above?: number) =>
  label(text, { headingLevel: 2, above, fontSize: 20, fontWeight: '700' });
