import { createHash } from 'node:crypto';
import type { Context } from 'hono';
import type { Env } from '../service';

/**
 * What is kept of a request that counts once: whose it was, and the key that the app repeats it with. Visitors are told
 * apart by the address with which they sign up.
 */
export function getMaker(c: Context<Env>, address: unknown = ''): string | null {
  const key = c.req.header('Idempotency-Key');
  const requester = c.get('requester').user?.id ?? `visitor ${String(address)}`;
  return key ? createHash('sha256').update(`${requester} ${key}`).digest('base64url') : null;
}
