import type { LibraryComponentManifest, ManifestProp, PropType } from '../../../definition/kit';
import type { TextStyle } from '../../../definition/style';

const props = (type: PropType, ...names: readonly string[]): readonly ManifestProp[] =>
  names.map(name => ({ name, type }));

const text = (
  name: string,
  fontSize: number,
  fontWeight: number,
  color: string,
  more?: TextStyle,
): ManifestProp => ({
  name,
  type: 'text',
  styles: { fontFamily: '@body', fontSize, fontWeight, color, ...more },
});

/** A button of the bar below a post: a plain icon, or one that switches something on and off. */
const slot = (name: string): readonly ManifestProp[] => [
  ...props('text', `${name}Type`),
  ...props('color', `${name}Color`),
  ...props('icon', name),
  ...props('action', `onPress${name.charAt(0).toUpperCase()}${name.slice(1)}`),
  { name: `${name}Input`, type: 'boolean', role: 'autosaveInput' },
  ...props('icon', `${name}ActiveIcon`, `${name}InactiveIcon`),
  ...props('color', `${name}ActiveColor`, `${name}InactiveColor`),
  ...props('action', `${name}ActiveActions`, `${name}InactiveActions`),
];

const ofPost = { role: 'listItem', reference: 'items' } as const;

/** What a feed shows of each record, and what can be done with it. */
export const socialMediaFeedManifest: LibraryComponentManifest = {
  displayName: 'Social Media Feed',
  props: [{ name: 'items', type: 'list' }],
  childComponents: [
    {
      name: 'background',
      props: [
        ...props('color', 'color', 'borderColor'),
        ...props('boolean', 'border'),
        ...props('number', 'borderWidth', 'borderRadius', 'padding'),
      ],
    },
    {
      name: 'header',
      ...ofPost,
      props: [
        ...props('image', 'profilePicture'),
        text('text1', 16, 600, '@text'),
        text('text2', 12, 400, '#757575'),
        text('text3', 12, 400, '#9e9e9e'),
        ...props('boolean', 'rightIcon1Enabled', 'rightIcon2Enabled'),
        ...props('color', 'rightIcon1Color', 'rightIcon2Color'),
        ...props('icon', 'rightIcon1', 'rightIcon2'),
        ...props('action', 'onPressRightIcon1', 'onPressRightIcon2'),
      ],
    },
    {
      name: 'content',
      ...ofPost,
      props: [
        text('topCaption', 12, 400, '@text', { textAlignment: 'left' }),
        ...props('image', 'contentImage'),
      ],
    },
    {
      name: 'bottomText',
      ...ofPost,
      props: [
        ...props('boolean', 'enabled'),
        text('leftText', 10, 400, '#757575'),
        text('rightText', 10, 400, '#757575'),
      ],
    },
    {
      name: 'buttons',
      ...ofPost,
      props: [
        ...slot('leftIcon1'),
        text('leftIcon1Label', 14, 500, '#353535'),
        ...props('boolean', 'enableLeftIcon2'),
        ...slot('leftIcon2'),
        text('leftIcon2Label', 14, 500, '#353535'),
        ...props('boolean', 'enableRightIcon'),
        ...slot('rightIcon'),
        ...props('boolean', 'enableBottomButton'),
        ...props('color', 'bottomButtonColor'),
        text('bottomButtonText', 14, 500, '@contrast:bottomButtonColor'),
        ...props('action', 'onPressBottomButton'),
      ],
    },
  ],
};
