import { Linking } from 'react-native';
import * as WebBrowser from 'expo-web-browser';
import { answerOf } from './answerOf';
import type { Links } from './contracts/links';
import { refuseCode } from './refuseCode';

export type * from './contracts/links';

export const links: Links = {
  openPage: address =>
    answerOf(async () => {
      refuseCode(address);
      const { browserPackages } = await WebBrowser.getCustomTabsSupportingBrowsersAsync();
      if (browserPackages.length > 0) await WebBrowser.openBrowserAsync(address);
      else await Linking.openURL(address);
    }),

  closePage() {
    void WebBrowser.dismissBrowser();
  },

  openOutside: address =>
    answerOf(async () => {
      refuseCode(address);
      await Linking.openURL(address);
    }),

  openedBy: () => Linking.getInitialURL().catch(() => null),

  onOpened(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
