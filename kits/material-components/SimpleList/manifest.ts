import {
  action,
  boolean,
  choice,
  color,
  component,
  group,
  icon,
  image,
  list,
  number,
  text,
  type PropsOf,
} from '../../shared/manifest';
import { library } from '../library';
import { emptyState, listHeader, searchBar, surface } from '../list/manifest';

export const SimpleList = component(library, 'SimpleList', {
  items: list({
    firstLine: group({
      text: text({ fontFamily: '@body', fontSize: 16, fontWeight: '600', color: '@text' }),
      titleLineNum: number(),
    }),
    secondLine: group({
      enabled: boolean(),
      text: text({ fontFamily: '@body', fontSize: 13, color: '#757575' }),
      subtitleLineNum: number(),
    }),
    leftSection: group({
      enabled: boolean(),
      type: choice('image', 'avatar', 'icon'),
      image: image(),
      icon: icon(),
      iconColor: color(),
    }),
    rightSection: group({
      enabled: boolean(),
      icon: icon(),
      iconColor: color(),
    }),
    onPress: action(),
  }),
  dividerType: choice('inset', 'full', 'none'),
  dividerColor: color(),
  background: group({
    enabled: boolean(),
    ...surface,
    shadow: boolean(),
  }),
  searchBar: searchBar(),
  listHeader: listHeader(),
  listEmptyState: emptyState(),
});

export type SimpleListProps = PropsOf<typeof SimpleList>;
export type SimpleListRow = NonNullable<SimpleListProps['items']>[number];
