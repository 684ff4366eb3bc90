import type { KeyValueStorage, SecureStorage } from './contracts/storage';

/** What a platform's storage offers; any of it may fail. */
interface RawSecureStorage {
  read(key: string): Promise<string | null>;
  write(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

interface RawStorage extends RawSecureStorage {
  keys(): Promise<readonly string[]>;
}

export function createSecureStorage(raw: RawSecureStorage): SecureStorage {
  return {
    read: key => orElse(null, `read ${key}`, () => raw.read(key)),
    write: (key, text) => succeeds(`write ${key}`, () => raw.write(key, text)),
    remove: key => succeeds(`remove ${key}`, () => raw.remove(key)),
  };
}

export function createStorage(raw: RawStorage): KeyValueStorage {
  return { ...createSecureStorage(raw), keys: () => orElse([], 'list its keys', () => raw.keys()) };
}

const succeeds = (task: string, run: () => Promise<void>) =>
  orElse(false, task, async () => {
    await run();
    return true;
  });

async function orElse<Value>(fallback: Value, task: string, run: () => Promise<Value>): Promise<Value> {
  try {
    return await run();
  } catch (error) {
    console.warn(`Device storage could not ${task}:`, error);
    return fallback;
  }
}
