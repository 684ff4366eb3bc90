import {
  boolean,
  choice,
  color,
  component,
  group,
  image,
  number,
  text,
  type PropsOf,
} from '../../shared/manifest';
import { iconSlot } from '../iconSlot';
import { library } from '../library';

export const AppBar = component(library, 'AppBar', {
  barType: choice('solid', 'translucent', 'backgroundImage'),
  title: group({
    text: text({ fontFamily: '@heading', fontSize: 20, fontWeight: '500' }),
    titleType: choice('text', 'logo'),
    align: choice('left', 'center'),
    logoImage: image(),
    logoSize: number(),
  }),
  leftIcon: iconSlot(),
  rightIcon1: iconSlot(),
  rightIcon2: iconSlot(),
  backgroundColor: color(),
  color: color(),
  bottomBorder: boolean(),
  borderColor: color(),
  borderWidth: number(),
  shadow: boolean(),
  backgroundImage: image(),
  translucentColor: color(),
  v2: boolean(),
});

export type AppBarProps = PropsOf<typeof AppBar>;
