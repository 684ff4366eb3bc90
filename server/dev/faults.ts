import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** The next requests that are to fail, and how. */
export interface Fault {
  /** Any method when left out. */
  readonly method?: string;
  /** A part of the path; query keys behind a "?" must be there too. */
  readonly path: string;
  readonly times: number;
  /** 0: no reply at all. */
  readonly status: number;
  readonly body: unknown;
}

export type Faults = Fault[];

/** Checks of a form go through, unless the fault names them. */
function isMeant({ method, path }: Fault, requestMethod: string, requestUrl: string): boolean {
  const url = new URL(requestUrl);
  const [wantedPath = '', wantedQuery = ''] = path.split('?');
  const wantedKeys = [...new URLSearchParams(wantedQuery)];
  return (
    (!method || method.toUpperCase() === requestMethod) &&
    decodeURI(url.pathname).includes(wantedPath) &&
    wantedKeys.every(([key, value]) => url.searchParams.get(key) === value) &&
    (!url.searchParams.has('validateMode') || path.includes('validateMode'))
  );
}

export const failOnPurpose =
  (faults: Faults): MiddlewareHandler<{ Bindings: HttpBindings }> =>
  async (c, next) => {
    const index = faults.findIndex(fault => isMeant(fault, c.req.method, c.req.url));
    const fault = faults[index];
    if (!fault) return next();
    if (fault.times > 1) faults[index] = { ...fault, times: fault.times - 1 };
    else faults.splice(index, 1);
    if (!fault.status) {
      c.env.incoming.destroy();
      return RESPONSE_ALREADY_SENT;
    }
    const status = fault.status as ContentfulStatusCode;
    return typeof fault.body === 'string' ? c.text(fault.body, status) : c.json(fault.body ?? {}, status);
  };
