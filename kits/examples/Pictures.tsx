/*
 * Shows the components that are made of pictures: two sliders, a row of staff, a row of people and
 * a grid of tiles. The items come from small helpers or stand in place, and records gives them
 * their ids. Presses run act, which takes a moment, so that a waiting state can be seen.
 */
import { ImageSlider } from '../image-slider/ImageSlider/manifest';
import { AvatarList } from '../material-components/AvatarList/manifest';
import { HorizontalImageList } from '../material-components/HorizontalImageList/manifest';
import { ImageList } from '../material-components/ImageList/manifest';
import { Example } from './Example';
import { pictures } from './examplePictures';
import { act, records } from './records';

/**
 * Made once and used by both sliders. The items have no scrollAction, so turning a page reports
 * nothing here.
 */
const notices = records(
  { image: pictures.campaign, accessibleName: '会員限定キャンペーン', action: act },
  { image: pictures.hours, accessibleName: '営業時間のお知らせ', action: act },
  { image: pictures.summer, accessibleName: '夏季休業のお知らせ', action: act },
);

/**
 * Only what differs from person to person; the look of picture and bar is set once for the whole
 * list, in imageChild and bottomBarStyle.
 */
const person = (name: string, words: string, image: number) => ({
  image,
  bottomBarText: { enabled: true, bbTitle: name, bbSubtitle: words },
  clickActions: act,
});

/**
 * `as const` keeps 'below', 'gradient' and 'favorite' as literal types. The tile and its icon
 * button each have an onPress of their own.
 */
const tile = (text: string, image: number) => ({
  image,
  imageStyles: { rounding: 8 },
  title: {
    enabled: true,
    text,
    subtitle: '60分',
    subtitlePosition: 'below',
    backgroundEffect: 'gradient',
  } as const,
  iconButton: { enabled: true, icon: 'favorite', accessibleName: 'お気に入り', onPress: act } as const,
  onPress: act,
});

/**
 * The second slider gives its dots no position, so they count as outside and take a strip of 40:
 * of a height of 300 the pictures keep 260, as much as in the first. With showDots false the strip
 * holds numbers instead. Its arrows are circles, as the rounding of 16 is half the size of 32.
 */
export const Sliders = () => (
  <>
    <Example
      of={ImageSlider}
      title="dots inside, turns every 3 seconds"
      height={260}
      props={{
        images: notices,
        autoplay: { enabled: true, autoplayTime: 3 },
        dots: { enabled: true, position: 'inside', activeColor: '#ffffff', inactiveColor: '#dddddd' },
      }}
    />
    <Example
      of={ImageSlider}
      title="arrows and a counter below"
      height={300}
      props={{
        images: notices,
        arrows: {
          enabled: true,
          leftIcon: 'chevron-left',
          rightIcon: 'chevron-right',
          enableBackground: true,
          backgroundColor: '#222222',
          iconColor: '#ffffff',
          iconSize: 32,
          backgroundRounding: 16,
        },
        dots: {
          enabled: true,
          showDots: false,
          backgroundColor: '#000000c4',
          textColor: '#FFFFFF',
          rounding: 12,
        },
      }}
    />
  </>
);

/**
 * The texts of the staff differ in length on purpose of comparison: the second is much longer than
 * its neighbours and shows how the bar copes. The grid has two tiles for its two columns.
 */
export const PictureLists = () => (
  <>
    <Example
      of={HorizontalImageList}
      title="staff"
      props={{
        imageChild: { imageSize: 200, imageRounding: 8, shadow: true },
        bottomBarStyle: { enabled: true, bbBackground: true, bbBackgroundColor: '#ffffff', bbShadow: true },
        imageList: records(
          person('佐藤 はな', 'ショートとボブが得意です', pictures.hana),
          person('高橋 蓮', 'メンズカットもお任せください。似合わせが得意です', pictures.ren),
          person('鈴木 ゆい', 'カラーのご相談はこちら', pictures.yui),
        ),
      }}
    />
    <Example
      of={AvatarList}
      title="people"
      props={{
        items: records(
          { name: '佐藤 はな', image: pictures.hana, onPress: act },
          { name: '高橋 蓮', image: pictures.ren, onPress: act },
          { name: '鈴木 ゆい', image: pictures.yui, onPress: act },
          { name: '伊藤 芽衣', image: pictures.mei, onPress: act },
        ),
      }}
    />
    <Example
      of={ImageList}
      title="two columns"
      props={{
        columnCount: 2,
        items: records(tile('カット', pictures.cut), tile('頭浸浴', pictures.headBath)),
      }}
    />
  </>
);
