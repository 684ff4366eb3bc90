import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { PlainRecord } from '../../runner/data/pure/recordPaths';

/**
 * Ends a request with the status and a sentence, or with a sentence for each field. Sentences that
 * the app shows to people are Japanese; those about malformed requests are for developers.
 */
export class Refusal extends Error {
  readonly status: ContentfulStatusCode;
  readonly body: string | PlainRecord;

  constructor(status: ContentfulStatusCode, body: Refusal['body']) {
    super(typeof body === 'string' ? body : 'Fields were refused');
    this.status = status;
    this.body = body;
  }
}
