import type { Outbox } from './dev/outbox';
import type { Asker, Sessions } from './sessions/sessions';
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
  Variables: { asker: Asker };
}
