import { action, boolean, choice, color, group, icon, text } from '../shared/manifest';

const glyph = {
  enabled: boolean(),
  icon: icon(),
  /** Says what a tap does, since the icon shows no text. */
  accessibleName: text(),
  iconType: choice('icon', 'toggle'),
  activeIcon: icon(),
  inactiveIcon: icon(),
  activeColor: color(),
  inactiveColor: color(),
};

/** A place for an icon in a bar. */
export const iconSlot = () => group({ ...glyph, action: action() });

/** An icon on a card or a picture. */
export const iconButton = () =>
  group({ ...glyph, color: color(), position: choice('top', 'bottom'), onPress: action() });
