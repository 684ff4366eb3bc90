import { randomBytes } from 'node:crypto';
import type { Change } from './storage/change';
import type { Row } from './storage/row';
import type { Store } from './storage/store';

/** A table of the server's own, with one record. */
const TABLE = 'settings';

/** What the server has to remember about itself. */
export interface Settings {
  readonly sessionSecret: string;
  /** Whether the records were made up for trying the app. */
  readonly isDemo: boolean;
  /** The address for which links in the demo data were made. */
  readonly address: string;
}

const findRow = (store: Store): Row | undefined => store.rows(TABLE).values().next().value;

export function readSettings(store: Store): Settings | undefined {
  const row = findRow(store);
  return (
    row && {
      sessionSecret: row.secrets.sessions ?? '',
      isDemo: row.fields.isDemo === true,
      address: String(row.fields.address),
    }
  );
}

export function writeSettings(store: Store, change: Change, fields: { isDemo: boolean; address: string }) {
  const row = findRow(store);
  if (row) change.update(row, fields);
  else change.create(TABLE, { fields, secrets: { sessions: randomBytes(32).toString('base64url') } });
}

export const isSettings = (row: Row) => row.tableId === TABLE;
