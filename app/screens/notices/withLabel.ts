import { label, type ScreenObject, together } from '../../../authoring';

/** An input below its name, as in a form. */
export const withLabel = (input: ScreenObject<'input' | 'select'>) =>
  together([label(input.common.accessibleName ?? ''), input]);
