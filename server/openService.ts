import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { prepareDemoData } from './demo/demoData';
import { newSalon, type Administrator } from './newSalon/newSalon';
import { prepareDatabase, type Beginning } from './prepareDatabase';
import { Connections } from './payments/connections';
import type { Service } from './service';
import { removeHalfUploads } from './services/writeUpload';
import { Sessions } from './sessions/sessions';
import type { Database } from './storage/database';
import { openEmbeddedDatabase } from './storage/embeddedDatabase';
import { lockFolder } from './storage/lockFolder';
import { connectToPostgres } from './storage/postgresServer';
import { readSettings } from './storage/settings';

export interface StorageOptions {
  /** Where records and uploads are kept. Left out: gone when the server closes. */
  readonly dataDir?: string | undefined;
  /** A PostgreSQL server for the records. Several of these servers may share it, and the folder for uploads. */
  readonly databaseURL?: string | undefined;
  /** Asks for a demo, whose accounts all have this password. Left out: a salon of one's own. */
  readonly demoPassword?: string | undefined;
  /** Who runs a salon of one's own that is new. */
  readonly administrator?: Administrator | undefined;
}

export const DEFAULT_PASSWORD = 'ostrel-demo';

/** Opens what is stored, or begins it. A demo's links lead to the address. */
export async function openService(options: StorageOptions, address: string) {
  const { demoPassword, administrator } = options;
  const demo = demoPassword === undefined ? undefined : await prepareDemoData(address, demoPassword);
  const { database, folder, close } = await openStorage(options, demo ?? newSalon(administrator));
  await demo?.follow(database);
  const uploadFolder = path.join(folder, 'uploads');
  mkdirSync(uploadFolder, { recursive: true });
  await removeHalfUploads(uploadFolder);
  const service: Service = {
    database,
    sessions: new Sessions(database.query, (await readSettings(database.query))!.sessionSecret),
    outbox: demo && [],
    connections: new Connections(),
    uploadFolder,
  };
  return { service, reset: demo && (() => database.write(demo.fill)), close };
}

async function openStorage({ dataDir, databaseURL }: StorageOptions, beginning: Beginning) {
  const folder = dataDir ?? mkdtempSync(path.join(tmpdir(), 'ostrel-'));
  mkdirSync(folder, { recursive: true });
  const unlock = databaseURL ? () => undefined : await lockFolder(folder);
  const leave = () => {
    unlock();
    if (!dataDir) rmSync(folder, { recursive: true, force: true });
  };
  const prepare = (database: Database) => prepareDatabase(database, beginning);
  try {
    const database = databaseURL
      ? await connectToPostgres(databaseURL, prepare)
      : await openEmbeddedDatabase(dataDir, prepare);
    return { database, folder, close: () => database.close().then(leave) };
  } catch (error) {
    leave();
    throw error;
  }
}
