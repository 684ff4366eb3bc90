import type { Outbox } from './outbox';
import type { Connections } from './payments/connections';
import type { Requester, Sessions } from './sessions/sessions';
import type { Database } from './storage/database';

/** What the routes work with. */
export interface Service {
  readonly database: Database;
  readonly sessions: Sessions;
  /** Only a demo has one. */
  readonly outbox: Outbox | undefined;
  readonly uploadFolder: string;
  readonly connections: Connections;
}

/** Every route knows who asks. */
export interface Env {
  Variables: { requester: Requester };
}
