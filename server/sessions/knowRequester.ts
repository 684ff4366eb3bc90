import type { MiddlewareHandler } from 'hono';
import type { Env } from '../service';
import type { Sessions } from './sessions';

/** Finds out who asks, by the token that comes along. */
export const knowRequester =
  (sessions: Sessions): MiddlewareHandler<Env> =>
  async (c, next) => {
    const token = c.req.header('Authorization')?.replace(/^Bearer /, '');
    c.set('requester', await sessions.findRequester(token));
    await next();
  };
