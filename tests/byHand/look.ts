import { useWindowDimensions } from 'react-native';

export const font =
  '"Noto Sans JP", "Noto Sans CJK JP", "Hiragino Sans", "Hiragino Kaku Gothic ProN", "Meiryo", "Yu Gothic", sans-serif';

const none = async () => undefined;

/** What the component library expects of its surroundings. */
const surroundings = {
  appId: 'hand',
  active: true,
  topScreen: true,
  authToken: null,
  getFlags: () => ({ hasUpdatedLoadingStates: true }),
  isResponsiveComponent: true,
  isPreviewer: false,
  _fonts: { body: font, heading: font },
  _width: 390,
  _height: 44,
  _getUserValue: none,
  _setUserValue: none,
  _setScrollEnabled: () => {},
  _deviceType: 'mobile',
  _layoutGuides: { top: 0, bottom: 0 },
};

export function useSurroundings(): any {
  const { width, height } = useWindowDimensions();
  return { ...surroundings, _screenWidth: width, _screenHeight: height };
}

export const buttonText = { text: { fontFamily: font, fontSize: 16, fontWeight: '600' } };
