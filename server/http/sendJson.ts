import { promisify } from 'node:util';
import { gzip, gzipSync } from 'node:zlib';
import type { Context } from 'hono';

const compress = promisify<string, Buffer>(gzip);

/** Shorter texts fit into the first packet as they are. */
const WORTHWHILE = 1400;

/** Answers with a JSON text. Lists repeat their keys in each record, so little is left of them once compressed. */
export async function sendJson(c: Context, json: string, status: 200 | 201 = 200) {
  const headers = { 'Content-Type': 'application/json', Vary: 'Accept-Encoding' };
  const isCompressed = json.length > WORTHWHILE && /\bgzip\b/.test(c.req.header('Accept-Encoding') ?? '');
  if (!isCompressed) return c.body(json, status, headers);
  return c.body(new Uint8Array(gzipSync(json, { level: 2 })), status, {
    ...headers,
    'Content-Encoding': 'gzip',
  });
}
