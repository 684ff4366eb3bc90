import { promisify } from 'node:util';
import { gzip, gzipSync } from 'node:zlib';
import type { Context } from 'hono';

const compress = promisify<string, Buffer>(gzip);

/** Shorter texts fit into the first packet as they are. */
const WORTHWHILE = 1400;

/** Up to here it is quicker to compress than to have it done beside everything else. */
const QUICK = 100_000;

/** Answers with a JSON text. Lists repeat their keys in each record, so little is left of them once compressed. */
export async function sendJson(c: Context, json: string, status: 200 | 201 = 200) {
  const headers = { 'Content-Type': 'application/json', Vary: 'Accept-Encoding' };
  const isCompressed = json.length > WORTHWHILE && /\bgzip\b/.test(c.req.header('Accept-Encoding') ?? '');
  if (!isCompressed) return c.body(json, status, headers);
  const compressed = json.length < QUICK ? gzipSync(json, { level: 2 }) : await compress(json);
  return c.body(new Uint8Array(compressed), status, { ...headers, 'Content-Encoding': 'gzip' });
}
