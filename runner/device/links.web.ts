import { answerOf } from './answerOf';
import type { Links } from './contracts/links';
import { refuseCode } from './refuseCode';

export type * from './contracts/links';

let page: Window | null = null;

export const links: Links = {
  openPage: address =>
    answerOf(async () => {
      refuseCode(address);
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
      : answerOf(async () => {
          refuseCode(address);
          window.location.assign(address);
        }),

  openedBy: async () => window.location.href,

  /** A new address loads the page anew. */
  onOpened: () => () => {},
};
