import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { openNetwork } from './openNetwork';

export interface Asked {
  readonly method: string;
  /** Path and query, as sent. */
  readonly url: string;
  readonly token: string | undefined;
  readonly onceKey: unknown;
  readonly body: unknown;
}

/** Null: the connection breaks without a reply. */
export type Answer = { readonly status?: number; readonly body?: unknown } | null;

/**
 * A service for tests over a real port. It answers as told and remembers what it was asked. An app that is opened
 * takes its address once: what one test leaves undone must not ask the service of the next.
 */
export async function startService(answer: (asked: Asked) => Answer | Promise<Answer>) {
  openNetwork();
  const asked: Asked[] = [];
  const server = createServer((incoming, outgoing) => {
    void (async () => {
      const question = await read(incoming);
      asked.push(question);
      const reply = await answer(question);
      if (!reply) return incoming.socket.destroy();
      const { status = 200, body = '' } = reply;
      outgoing.writeHead(status).end(typeof body === 'string' ? body : JSON.stringify(body));
    })();
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const stop = () => {
    server.close();
    server.closeAllConnections();
  };
  return { baseURL: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, asked, stop };
}

async function read(incoming: IncomingMessage): Promise<Asked> {
  const { method = '', url = '', headers } = incoming;
  let text = '';
  for await (const chunk of incoming) text += String(chunk);
  return {
    method,
    url,
    token: headers.authorization,
    onceKey: headers['idempotency-key'],
    body: text ? JSON.parse(text) : undefined,
  };
}
