import { action, component, image, list, text } from '../../shared/manifest';
import { library } from '../library';
import { emptyState } from '../list/manifest';

/** People in a row that scrolls sideways: a round picture each, and the name under it. */
export const AvatarList = component(library, 'AvatarList', {
  items: list({
    image: image(),
    name: text({ fontFamily: '@body', fontSize: 12, color: '@text', textAlignment: 'center' }),
    onPress: action(),
  }),
  listEmptyState: emptyState(),
});
