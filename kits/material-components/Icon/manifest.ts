import { action, color, component, icon, number, text } from '../../shared/manifest';
import { library } from '../library';

export const Icon = component(
  library,
  'Icon',
  {
    iconName: icon(),
    iconSize: number(),
    iconColor: color(),
    /** Says what a tap does, since the icon shows no text. */
    accessibleName: text(),
    onPress: action(),
  },
  { resizeY: true },
);
