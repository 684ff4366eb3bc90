import { type Text, writeText } from '../values/text';
import { type Common, describe, type ScreenObject } from './object';

/** A web page between the bars of the screen. */
export const webView = (uri: Text, common: Common = {}): ScreenObject<'web-view'> =>
  describe({
    type: 'web-view',
    common: { pinned: 'between', ...common },
    write: writer => ({ attributes: { uri: writeText(uri, writer) } }),
  });
