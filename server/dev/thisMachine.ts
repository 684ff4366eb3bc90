import { getConnInfo } from '@hono/node-server/conninfo';
import type { Context } from 'hono';

const names = ['127.0.0.1', 'localhost', '[::1]'];

const isLocal = (address: string) => URL.canParse(address) && names.includes(new URL(address).hostname);

/**
 * Whether a request was made on this machine, and not by a web page from elsewhere that a browser
 * on this machine has open.
 */
export function isFromThisMachine(c: Context): boolean {
  const { address } = getConnInfo(c).remote;
  const origin = c.req.header('Origin');
  return (
    /^(::1|(::ffff:)?127\.)/.test(address ?? '') &&
    isLocal(c.req.url) &&
    (origin === undefined || isLocal(origin))
  );
}
