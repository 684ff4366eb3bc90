import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { Refusal } from '../http/Refusal';

/** The payment forms show the message. */
export function refuse(status: ContentfulStatusCode, message: string): never {
  throw new Refusal(status, { message });
}
