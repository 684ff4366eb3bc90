import { toAnswer } from './toAnswer';
import type { Links } from './contracts/links';
import { rejectScriptAddress } from './rejectScriptAddress';

export type * from './contracts/links';

let page: Window | null = null;
let reserved: Window | null = null;

export const links: Links = {
  openPage: address =>
    toAnswer(async () => {
      rejectScriptAddress(address);
      page = reserved ?? window.open(address, '_blank');
      if (reserved) reserved.location.replace(address);
      // The browser keeps new tabs for taps that were just made: the page then takes this one.
      else if (!page) window.location.assign(address);
      if (page) page.opener = null;
      reserved = null;
    }),

  reserveWindow() {
    const blank = window.open('', '_blank');
    // Within another app on Android this may be the only window, about to be emptied. What else loads comes again.
    if (blank === window) {
      window.stop();
      return () => {};
    }
    // It loads as the app does at its start.
    const waiting = document.querySelectorAll('meta, title, style, #waiting');
    blank?.document.write(...[...waiting].map(part => part.outerHTML));
    reserved = blank;
    return () => {
      if (reserved !== blank) return;
      blank?.close();
      reserved = null;
    };
  },

  closePage() {
    page?.close();
  },

  openOutside: address =>
    /^https?:/i.test(address)
      ? links.openPage(address)
      : toAnswer(async () => {
          rejectScriptAddress(address);
          window.location.assign(address);
        }),

  openedBy: async () => window.location.href,

  /** A new address loads the page anew. */
  onOpened: () => () => {},
};
