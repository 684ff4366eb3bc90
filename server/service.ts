import type { Outbox } from './outbox';
import type { Requester, Sessions } from './sessions/sessions';
import type { Store } from './storage/store';

/** What the routes work with. */
export interface Service {
  readonly store: Store;
  readonly sessions: Sessions;
  readonly outbox: Outbox;
  /** Where uploads lie. */
  readonly uploads: string;
}

/** Every route knows who asks. */
export interface Env {
  Variables: { requester: Requester };
}
