import { Linking } from 'react-native';
import * as WebBrowser from 'expo-web-browser';
import { toAnswer } from './toAnswer';
import type { Links } from './contracts/links';
import { rejectScriptAddress } from './rejectScriptAddress';

export type * from './contracts/links';

export const links: Links = {
  openPage: address =>
    toAnswer(async () => {
      rejectScriptAddress(address);
      const { browserPackages } = await WebBrowser.getCustomTabsSupportingBrowsersAsync();
      if (browserPackages.length > 0) await WebBrowser.openBrowserAsync(address);
      else await Linking.openURL(address);
    }),

  reserveWindow: () => () => {},

  closePage() {
    void WebBrowser.dismissBrowser();
  },

  openOutside: address =>
    toAnswer(async () => {
      rejectScriptAddress(address);
      await Linking.openURL(address);
    }),

  openedBy: () => Linking.getInitialURL().catch(() => null),

  onOpened(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
