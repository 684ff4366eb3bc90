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

export const ImageSlider = component(
  'image-slider',
  'ImageSlider',
  {
    images: list({
      image: image(),
      /** What the picture shows. */
      accessibleName: text(),
      action: action(),
      scrollAction: action(),
    }),
    dots: group({
      enabled: boolean(),
      showDots: boolean(),
      position: choice('inside', 'outside'),
      activeColor: color(),
      inactiveColor: color(),
      backgroundColor: color(),
      rounding: number(),
      textColor: color(),
      bodyFont: text({ fontFamily: '@body', fontSize: 12 }),
    }),
    arrows: group({
      enabled: boolean(),
      leftIcon: icon(),
      rightIcon: icon(),
      iconColor: color(),
      iconSize: number(),
      enableBackground: boolean(),
      backgroundColor: color(),
      backgroundRounding: number(),
      enableBorder: boolean(),
      borderSize: number(),
      borderColor: color(),
      endScrollAction: action(),
    }),
    autoplay: group({ enabled: boolean(), autoplayTime: number() }),
  },
  { resizeY: true },
);

export type ImageSliderProps = PropsOf<typeof ImageSlider>;
export type Pictures = NonNullable<ImageSliderProps['images']>;
