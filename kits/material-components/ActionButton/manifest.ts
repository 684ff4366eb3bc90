import { action, color, component, icon, text } from '../../shared/manifest';
import { library } from '../library';

/** A round button that floats over a screen. */
export const ActionButton = component(library, 'ActionButton', {
  icon: icon(),
  color: color(),
  backgroundColor: color(),
  /** Says what a tap does, since the icon shows no text. */
  accessibleName: text(),
  action: action(),
});
