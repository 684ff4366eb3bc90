import { action, color, component, list, text } from '../../shared/manifest';
import { library } from '../library';
import { emptyState } from '../list/manifest';

/** Short labels one after another, on as many lines as they need. */
export const ChipList = component(library, 'ChipList', {
  items: list({
    text: text({ fontFamily: '@body', fontSize: 14, color: '@text' }),
    onPress: action(),
  }),
  backgroundColor: color(),
  listEmptyState: emptyState(),
});
