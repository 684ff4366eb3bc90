import { processColor } from 'react-native';
import type { Branding } from '../definition/app';
import type { Color } from '../definition/style';
import { defaultBranding } from './defaultBranding';

/** The concrete colour for a colour or a branding token. */
export function normalizeColor(color: Color, branding: Branding = defaultBranding): Color {
  switch (color) {
    case '@primary':
    case '@secondary':
    case '@text':
    case '@background':
      return branding[color.slice(1) as 'primary' | 'secondary' | 'text' | 'background'];
    case '@primaryDark':
      return darken(branding.primary);
    default:
      return color;
  }
}

/** A text colour that reads well on the background: white on a dark one, else the branding's. */
export function contrastWithBackground(background: Color, branding: Branding = defaultBranding): Color {
  return isDark(normalizeColor(background, branding)) ? '#fff' : branding.text;
}

export const isSeeThrough = (color: Color): boolean => channels(color).alpha === 0;

function darken(color: Color): Color {
  const { red, green, blue } = channels(color);
  const shade = [red, green, blue].map(channel => Math.round(channel * 0.85));
  return `rgb(${shade.join(', ')})`;
}

/** As the eye sees it: green counts most, blue least. */
function isDark(color: Color): boolean {
  const { red, green, blue, alpha } = channels(color);
  const overWhite = (channel: number) => channel * alpha + 255 * (1 - alpha);
  return 0.299 * overWhite(red) + 0.587 * overWhite(green) + 0.114 * overWhite(blue) < 150;
}

/** A text that is no colour counts as white. */
function channels(color: Color) {
  const parsed = processColor(color);
  const argb = typeof parsed === 'number' ? parsed : 0xffffffff;
  return {
    alpha: ((argb >>> 24) & 255) / 255,
    red: (argb >>> 16) & 255,
    green: (argb >>> 8) & 255,
    blue: argb & 255,
  };
}
