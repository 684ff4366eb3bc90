import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { prepareDemoData } from './demo/demoData';
import type { Service } from './service';
import { Sessions } from './sessions/sessions';
import { readSettings, writeSettings } from './storage/settings';
import { openEmbeddedDatabase } from './storage/embeddedDatabase';
import { lockFolder } from './storage/folderLock';
import { connectToPostgres } from './storage/postgresServer';
import { Store } from './storage/store';

export interface StorageOptions {
  /** Where records and uploads are kept. Left out: gone when the server closes. */
  readonly dataDir?: string | undefined;
  /** A PostgreSQL server for the records. */
  readonly databaseURL?: string | undefined;
  readonly demoPassword?: string | undefined;
  /** false: an empty server stays empty, and has no `/dev` calls. */
  readonly demo?: boolean | undefined;
}

export const DEFAULT_PASSWORD = 'ostrel-demo';

/** Opens what is stored, or fills it with demo data when nothing is. Its links lead to the address. */
export async function openService(options: StorageOptions, address: string) {
  const storage = await openStorage(options);
  const { store, folder } = storage;
  const demo = await prepareDemoData(store, address, options.demoPassword ?? DEFAULT_PASSWORD);
  if (readSettings(store)) await demo.follow();
  else if (options.demo === false) await store.write(change => writeSettings(store, change));
  else await demo.reset();

  const settings = readSettings(store);
  const service: Service = {
    store,
    sessions: new Sessions(store, settings?.sessionSecret ?? ''),
    outbox: [],
    uploads: path.join(folder, 'uploads'),
  };
  return { service, reset: settings?.demo && demo.reset, close: storage.close };
}

async function openStorage({ dataDir, databaseURL }: StorageOptions) {
  const folder = dataDir ?? mkdtempSync(path.join(tmpdir(), 'ostrel-'));
  mkdirSync(folder, { recursive: true });
  const unlock = await lockFolder(folder);
  const leave = () => {
    unlock();
    if (!dataDir) rmSync(folder, { recursive: true, force: true });
  };
  try {
    const database = databaseURL ? connectToPostgres(databaseURL) : openEmbeddedDatabase(dataDir);
    const store = await Store.open(await database);
    return { store, folder, close: () => store.close().then(leave) };
  } catch (error) {
    leave();
    throw error;
  }
}
