import type { Sql } from 'sql-template-tag';
import { intents } from './payments/intents';
import { payers } from './payments/payers';
import { subscriptions } from './payments/subscriptions';
import { doneWrites } from './records/writing/doneWrites';
import { devices } from './services/notifications';
import { uploads } from './services/uploads';
import { userValues } from './services/userValues';
import { keptSessions } from './sessions/sessions';
import { settings } from './storage/settings';

/** What the services keep beside the salon's records: `server.devices` and so on, each declared where it is used. */
export const ownTables: Readonly<Record<string, Sql>> = {
  settings,
  kept_sessions: keptSessions,
  user_values: userValues,
  done_writes: doneWrites,
  devices,
  uploads,
  payers,
  intents,
  subscriptions,
};
