import { useWindowDimensions } from 'react-native';
import { normalizeFontFamily } from '../../runner/branding/fonts';
import type { LibraryComponentProps } from '../../runner/definition/kit';

const phone = { width: 390, height: 844 };

/** As wide as the window, when that is a phone's. */
export function usePhoneWidth(): number {
  const { width } = useWindowDimensions();
  return width < 500 ? width : phone.width;
}

/** What the runner hands every kit component, on a screen that is on top. */
export const runnerProps: LibraryComponentProps = {
  appId: 'examples',
  active: true,
  topScreen: true,
  authToken: null,
  getFlags: () => ({ hasUpdatedLoadingStates: true }),
  isResponsiveComponent: true,
  isPreviewer: false,
  _fonts: { body: normalizeFontFamily('@body'), heading: normalizeFontFamily('@heading') },
  _width: phone.width,
  _height: 44,
  _getUserValue: async () => undefined,
  _setUserValue: async () => undefined,
  _setScrollEnabled: () => {},
  _attend: work => work,
  _deviceType: 'mobile',
  _screenWidth: phone.width,
  _screenHeight: phone.height,
  _layoutGuides: { top: 0, bottom: 0 },
};
