import type { AppNames } from '../authoring/expansion/expand';
import type { animations } from './animations/animations';
import { pictures } from './assets/pictures';
import { screenIds } from './screens/screenIds';

export const names: AppNames = { screens: screenIds, pictures };

declare module '../authoring/names' {
  interface Names {
    screen: keyof typeof screenIds;
    picture: keyof typeof pictures;
    animation: keyof typeof animations;
  }
}
