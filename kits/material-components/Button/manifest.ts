import { action, boolean, choice, color, component, icon, number, text } from '../../shared/manifest';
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
    action: action(),
  },
  { resizeY: true },
);
