import {
  action,
  boolean,
  choice,
  color,
  component,
  group,
  image,
  list,
  number,
  text,
  type PropsOf,
} from '../../shared/manifest';
import { iconButton } from '../iconSlot';
import { library } from '../library';
import { emptyState, listHeader, searchBar } from '../list/manifest';

export const ImageList = component(library, 'ImageList', {
  items: list({
    image: image(),
    imageStyles: group({
      rounding: number(),
      shape: choice('portrait', 'landscape', 'square'),
      shadow: boolean(),
    }),
    title: group({
      enabled: boolean(),
      text: text({ fontFamily: '@body', fontSize: 12, fontWeight: '600' }),
      subtitle: text({ fontFamily: '@body', fontSize: 10 }),
      textColor: color(),
      textPosition: choice('top', 'bottom'),
      subtitlePosition: choice('above', 'below'),
      backgroundEffect: choice('solid', 'gradient'),
      backgroundColor: color(),
    }),
    iconButton: iconButton(),
    onPress: action(),
  }),
  columnCount: number(),
  listHeader: listHeader(),
  searchBar: searchBar(),
  listEmptyState: emptyState(),
  openAccordion: choice('listEmptyState'),
});

export type ImageListProps = PropsOf<typeof ImageList>;
export type TileProps = NonNullable<ImageListProps['items']>[number];
