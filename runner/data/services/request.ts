import type { Reply } from '../pure/reply';
import { inTime } from '../pure/schedule';
import { getSessionToken } from './tokenCache';

/** How long a reply may take to begin, and then to arrive. */
const PATIENCE = 20_000;
const LONGEST_REPLY = 60_000;

/** What even a weak line carries in a second: a picture may take its time before it is answered. */
const CHARACTERS_A_SECOND = 50_000;

export interface Request {
  /** Whose session the request belongs to; without one it goes out without a token. */
  readonly datasourceId?: string | undefined;
  readonly url: string;
  readonly method?: string;
  /** Sent as JSON. */
  readonly body?: unknown;
  /** The service carries out requests with the same key only once. */
  readonly onceKey?: string | undefined;
  /** With its end the request is given up. */
  readonly visit?: AbortSignal | undefined;
}

/**
 * Sends one request, and gives up on a service that stays silent. The caller names the type of the reply.
 * A failure tells only how the service answered, never what was sent.
 */
export async function request<Data = unknown>(asked: Request): Promise<Reply<Data>> {
  const { datasourceId, url, method = 'get', body, onceKey, visit } = asked;
  const token = datasourceId && getSessionToken(datasourceId);
  const headers = {
    Accept: 'application/json',
    ...(body !== undefined && { 'Content-Type': 'application/json' }),
    ...(token && { Authorization: `Bearer ${token}` }),
    ...(onceKey && { 'Idempotency-Key': onceKey }),
  };
  const sent = body === undefined ? null : JSON.stringify(body);
  const sending = ((sent?.length ?? 0) / CHARACTERS_A_SECOND) * 1000;
  const connection = new AbortController();
  visit?.addEventListener('abort', () => connection.abort());
  const { signal } = connection;
  try {
    const answer = fetch(url, { method: method.toUpperCase(), headers, body: sent, signal });
    const response = await inTime(answer, PATIENCE + sending);
    // A phone never hears of a connection that broke off in the middle of a reply.
    return toReply(response, await inTime(response.text(), LONGEST_REPLY));
  } catch {
    connection.abort();
    return { ok: false, failure: { kind: 'unanswered' } };
  }
}

function toReply<Data>({ ok, status }: Response, text: string): Reply<Data> {
  const data = readBody(text);
  // Something on the way has answered in the place of the service.
  const isPage = typeof data === 'string' && /^\s*<(!|html|head|script)/i.test(data);
  if (ok) return isPage ? { ok: false, failure: { kind: 'unanswered' } } : { ok, status, data: data as Data };
  return { ok, failure: { kind: 'refused', status, body: isPage ? '' : data } };
}

function readBody(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
