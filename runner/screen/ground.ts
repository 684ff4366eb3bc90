import { isSeeThrough, normalizeColor } from '../branding/colors';
import type { Branding } from '../definition/app';
import type { ScreenComponent } from '../definition/screen';
import type { Color } from '../definition/style';

/** The colour behind everything on the screen. */
export const getGround = ({ backgroundColor = '@background' }: ScreenComponent, branding?: Branding): Color =>
  normalizeColor(backgroundColor, branding);

/** Without a ground of its own, a screen leaves the page beneath it in sight. */
export const isPopUp = (component: ScreenComponent): boolean => isSeeThrough(getGround(component));
