import { createHash } from 'node:crypto';
import type { Context } from 'hono';
import type { Env } from '../service';

/** What is kept of a request that counts once: whose it was, and the key that the app repeats it with. */
export function getMaker(c: Context<Env>): string | null {
  const key = c.req.header('Idempotency-Key');
  const requester = c.get('requester').user?.id ?? 'visitor';
  return key ? createHash('sha256').update(`${requester} ${key}`).digest('base64url') : null;
}
