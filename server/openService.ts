import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { prepareDemoData } from './demo/demoData';
import { prepareDatabase } from './prepareDatabase';
import { Connections } from './payments/connections';
import type { Service } from './service';
import { Sessions } from './sessions/sessions';
import type { Database, Query } from './storage/database';
import { openEmbeddedDatabase } from './storage/embeddedDatabase';
import { lockFolder } from './storage/lockFolder';
import { connectToPostgres } from './storage/postgresServer';
import { readSettings, writeSettings } from './storage/settings';

export interface StorageOptions {
  /** Where records and uploads are kept. Left out: gone when the server closes. */
  readonly dataDir?: string | undefined;
  /** A PostgreSQL server for the records. Several of these servers may share it, and the folder for uploads. */
  readonly databaseURL?: string | undefined;
  readonly demoPassword?: string | undefined;
  /** false: an empty server stays empty, and has no `/dev` calls. */
  readonly demo?: boolean | undefined;
}

export const DEFAULT_PASSWORD = 'ostrel-demo';

/** Opens what is stored, or fills it with demo data when nothing is. Its links lead to the address. */
export async function openService(options: StorageOptions, address: string) {
  const demo = await prepareDemoData(address, options.demoPassword ?? DEFAULT_PASSWORD);
  const fill = options.demo === false ? (query: Query) => writeSettings(query, null) : demo.fill;
  const { database, folder, close } = await openStorage(options, fill);
  await demo.follow(database);
  const settings = (await readSettings(database.query))!;
  const service: Service = {
    database,
    sessions: new Sessions(database.query, settings.sessionSecret),
    outbox: [],
    connections: new Connections(),
    uploadFolder: path.join(folder, 'uploads'),
  };
  return { service, reset: settings.demo ? () => database.write(demo.fill) : undefined, close };
}

async function openStorage({ dataDir, databaseURL }: StorageOptions, fill: (query: Query) => Promise<void>) {
  const folder = dataDir ?? mkdtempSync(path.join(tmpdir(), 'ostrel-'));
  mkdirSync(folder, { recursive: true });
  const unlock = databaseURL ? () => undefined : await lockFolder(folder);
  const leave = () => {
    unlock();
    if (!dataDir) rmSync(folder, { recursive: true, force: true });
  };
  const prepare = (database: Database) => prepareDatabase(database, fill);
  try {
    const database = databaseURL
      ? await connectToPostgres(databaseURL)
      : await openEmbeddedDatabase(dataDir, prepare);
    await prepare(database);
    return { database, folder, close: () => database.close().then(leave) };
  } catch (error) {
    leave();
    throw error;
  }
}
