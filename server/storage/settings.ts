import { randomBytes } from 'node:crypto';
import type { Change } from './change';
import type { Row } from './row';
import type { Store } from './store';

/** A table of the server's own, with one record. */
const TABLE = 'settings';

/** What the server remembers about its data. */
interface Settings {
  /** Signs the session tokens. */
  readonly sessionSecret: string;
  /** How the demo data was made; nothing when the records are none. */
  readonly demo: DemoSettings | undefined;
}

interface DemoSettings {
  /** The server's address, to which the links lead. */
  readonly address: string;
  /** The hash of the password that all accounts have. */
  readonly password: string;
}

const settingsRow = (store: Store): Row | undefined => store.rows(TABLE).values().next().value;

export function readSettings(store: Store): Settings | undefined {
  const row = settingsRow(store);
  const address = row?.fields.address;
  return (
    row && {
      sessionSecret: row.secrets.sessions ?? '',
      demo: typeof address === 'string' ? { address, password: row.secrets.demo ?? '' } : undefined,
    }
  );
}

export function writeSettings(store: Store, change: Change, demo?: DemoSettings) {
  const row = settingsRow(store);
  const fields = demo ? { address: demo.address } : {};
  const secrets = demo ? { demo: demo.password } : {};
  if (row) change.update(row, fields, secrets);
  else {
    const sessions = randomBytes(32).toString('base64url');
    change.create(TABLE, { fields, secrets: { ...secrets, sessions } });
  }
}

export const isSettings = (row: Row) => row.tableId === TABLE;
