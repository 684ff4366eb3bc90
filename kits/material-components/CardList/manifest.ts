import {
  action,
  boolean,
  choice,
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
import { emptyState, listHeader, searchBar, surface } from '../list/manifest';

const cardButton = () =>
  group({
    enabled: boolean(),
    text: text({ fontFamily: '@body', fontSize: 14, fontWeight: '500', color: '@text' }),
    ...surface,
    onPress: action(),
  });

export const CardList = component(library, 'CardList', {
  items: list({
    media: group({ enabled: boolean(), image: image(), shape: choice('portrait', 'landscape', 'square') }),
    title: group({
      enabled: boolean(),
      text: text({ fontFamily: '@heading', fontSize: 18, fontWeight: '700', color: '@text' }),
    }),
    subtitle: group({
      enabled: boolean(),
      text: text({ fontFamily: '@body', fontSize: 14, color: '#757575' }),
    }),
    body: group({
      enabled: boolean(),
      text: text({ fontFamily: '@body', fontSize: 14, color: '@text' }),
    }),
    icon1: iconButton(),
    icon2: iconButton(),
    button1: cardButton(),
    button2: cardButton(),
  }),
  columnCount: number(),
  cardStyles: group({
    ...surface,
    shadow: boolean(),
  }),
  searchBar: searchBar(),
  listHeader: listHeader(),
  listEmptyState: emptyState(),
});

export type CardListProps = PropsOf<typeof CardList>;
export type CardProps = NonNullable<CardListProps['items']>[number];
