import { attempt } from './attempt';
import type { Links } from './contracts/links';
import { rejectScriptAddress } from './rejectScriptAddress';

export type * from './contracts/links';

let page: Window | null = null;

export const links: Links = {
  openPage: address =>
    attempt(async () => {
      rejectScriptAddress(address);
      page = window.open(address, '_blank');
      if (page) page.opener = null;
      // The browser keeps new tabs for taps that were just made: the page then takes this one.
      else window.location.assign(address);
    }),

  closePage() {
    page?.close();
  },

  openOutside: address =>
    /^https?:/i.test(address)
      ? links.openPage(address)
      : attempt(async () => {
          rejectScriptAddress(address);
          window.location.assign(address);
        }),

  openedBy: async () => window.location.href,

  /** A new address loads the page anew. */
  onOpened: () => () => {},
};
