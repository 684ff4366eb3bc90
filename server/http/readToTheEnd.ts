import type { HttpBindings } from '@hono/node-server';
import type { MiddlewareHandler } from 'hono';

/** Longer than anything that the app sends. Who goes on after that loses the connection. */
export const LONGEST_REQUEST = 80 * 1024 * 1024;

/** Only who has sent the whole request reads the answer, so what nobody wanted of it is taken and dropped. */
export const readToTheEnd: MiddlewareHandler<{ Bindings: HttpBindings }> = async (c, next) => {
  await next();
  const { body } = c.req.raw;
  // Whoever has gone meanwhile reads no answer at all.
  if (body && !c.env.incoming.complete) await drop(body).catch(() => undefined);
};

async function drop(body: ReadableStream<Uint8Array>) {
  let size = 0;
  for await (const part of body) {
    size += part.length;
    if (size > LONGEST_REQUEST) return;
  }
}
