import type { RouteParams } from '../../definition/action';
import { normalizeURL, parseQuery } from '../pure/addresses';
import { isRecord, type PlainRecord } from '../pure/recordPaths';
import type { FunctionAction } from '../store/dispatch';

/**
 * Opens web pages over the app, everything else outside of it. An address that can't be opened is named in
 * an alert.
 */
export const openLink =
  (address: string, useSystemBrowser = false): FunctionAction<Promise<void>> =>
  async (_dispatch, _getState, { links, alerts }) => {
    const url = normalizeURL(address);
    const isPage = /^https?:\/\//.test(url);
    const opened = await (isPage && !useSystemBrowser ? links.openPage(url) : links.openOutside(url));
    if (opened.ok) return;
    console.error('-------------> ERROR:', opened.failure.message);
    void alerts.show({ title: 'Could not load link', message: url });
  };

/** The screen that a link to the app names, the one to place beneath it, and the parameters. */
export interface LinkedScreen {
  readonly screen?: string;
  readonly prevScreen?: string;
  readonly params?: RouteParams;
}

/** Reads the query of the address's last piece; whatever it can't make sense of is left out. */
export function parseURL(url: string | null | undefined): LinkedScreen {
  const piece = url?.split('/').at(-1) ?? '';
  const { screen, prevScreen, params } = parseQuery(piece.slice(piece.indexOf('?') + 1));
  return {
    ...(typeof screen === 'string' && { screen }),
    ...(typeof prevScreen === 'string' && { prevScreen }),
    ...(params !== undefined && { params: isRecord(params) ? params : parseParams(params) }),
  };
}

function parseParams(text: unknown): PlainRecord {
  try {
    const params: unknown = JSON.parse(String(text));
    if (!isRecord(params)) return {};
    const texts = Object.entries(params).map(([name, value]) => [
      name,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]);
    return Object.fromEntries(texts) as PlainRecord;
  } catch {
    return {};
  }
}
