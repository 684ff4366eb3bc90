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
import { library } from '../library';
import { emptyState } from '../list/manifest';

export const HorizontalImageList = component(library, 'HorizontalImageList', {
  imageList: list({
    image: image(),
    bottomBarText: group({
      enabled: boolean(),
      bbTitle: text({ fontFamily: '@heading', fontSize: 16, fontWeight: '700', color: '@text' }),
      bbSubtitle: text({ fontFamily: '@body', fontSize: 13, color: '#757575' }),
      bbSubtitlePos: choice('column', 'row'),
    }),
    clickActions: action(),
  }),
  imageChild: group({
    imageSize: number(),
    imageRounding: number(),
    shadow: boolean(),
  }),
  imageSpacing: number(),
  bottomBarStyle: group({
    enabled: boolean(),
    bbBackground: boolean(),
    bbBackgroundColor: color(),
    bbShadow: boolean(),
    bbBorder: boolean(),
    bbBorderColor: color(),
  }),
  listEmptyState: emptyState(),
});

export type HorizontalImageListProps = PropsOf<typeof HorizontalImageList>;
