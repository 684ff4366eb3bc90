import { isSeeThrough } from '../branding/colors';
import type { ScreenComponent } from '../definition/screen';

/** Without a ground of its own, a screen leaves the page beneath it in sight. */
export const isPopUp = ({ backgroundColor = '@background' }: ScreenComponent): boolean =>
  isSeeThrough(backgroundColor);
