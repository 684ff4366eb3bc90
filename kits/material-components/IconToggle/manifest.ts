import { action, color, component, icon, text } from '../../shared/manifest';
import { library } from '../library';

export const IconToggle = component(library, 'IconToggle', {
  activeIcon: icon(),
  inactiveIcon: icon(),
  activeColor: color(),
  inactiveColor: color(),
  /** Says what is on or off, since the icon shows no text. */
  accessibleName: text(),
  action: action(),
});
