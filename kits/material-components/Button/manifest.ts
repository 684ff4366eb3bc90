import {
  action,
  boolean,
  choice,
  color,
  component,
  condition,
  icon,
  number,
  text,
} from '../../shared/manifest';
import { library } from '../library';

export const Button = component(
  library,
  'Button',
  {
    text: text({ fontFamily: '@body', fontSize: 14, fontWeight: '500' }),
    type: choice('contained', 'outlined', 'text'),
    primaryColor: color(),
    contrastColor: color(),
    icon: icon(),
    upperCase: boolean(),
    shadow: boolean(),
    borderRadius: number(),
    sizing: choice('small', 'medium', 'large'),
    /** Where the words alone don't tell it from others. */
    accessibleName: text(),
    action: action(),
    /** While it doesn't hold, the button is grey and a tap does nothing. */
    usable: condition(),
  },
  { resizeY: true },
);
