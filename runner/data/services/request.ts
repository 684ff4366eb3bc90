import type { Reply } from '../pure/reply';
import { getSessionToken } from './tokenCache';

interface Request {
  /** Whose session the request belongs to; without one it goes out without a token. */
  readonly datasourceId?: string | undefined;
  readonly url: string;
  readonly method?: string;
  /** Sent as JSON. */
  readonly body?: unknown;
}

/**
 * Sends one request and waits as long as the connection lasts: there is no time limit. The caller names
 * the type of the reply. A failure tells only how the service answered, never what was sent.
 */
export async function request<Data = unknown>(asked: Request): Promise<Reply<Data>> {
  const { datasourceId, url, method = 'get', body } = asked;
  const token = datasourceId && getSessionToken(datasourceId);
  const headers = {
    Accept: 'application/json',
    ...(body !== undefined && { 'Content-Type': 'application/json' }),
    ...(token && { Authorization: `Bearer ${token}` }),
  };
  const sent = body === undefined ? null : JSON.stringify(body);
  try {
    const response = await fetch(url, { method: method.toUpperCase(), headers, body: sent });
    const { ok, status } = response;
    const data = readBody(await response.text());
    return ok ? { ok, status, data: data as Data } : { ok, failure: { kind: 'refused', status, body: data } };
  } catch {
    return { ok: false, failure: { kind: 'unanswered' } };
  }
}

function readBody(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
