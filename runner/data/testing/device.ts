import type { KeyValueStorage } from '../../device/contracts/storage';
import type { DataDevice } from '../store/dispatch';

/** A storage that tests can look into. */
export function storageHolding(texts: Record<string, string> = {}): KeyValueStorage {
  return {
    read: async key => texts[key] ?? null,
    write: async (key, text) => {
      texts[key] = text;
      return true;
    },
    remove: async key => delete texts[key],
    keys: async () => Object.keys(texts),
  };
}

const opened = { ok: true, data: undefined } as const;

/** A device on which everything goes well, except for the parts that a test replaces. */
export const testDevice = (parts: Partial<DataDevice> = {}): DataDevice => ({
  storage: storageHolding(),
  secureStorage: storageHolding(),
  position: { read: async () => ({ ok: true, data: { latitude: 35, longitude: 139 } }) },
  language: { code: () => 'ja', tag: () => 'ja-JP' },
  deviceFacts: { platform: 'android', isPWA: () => false },
  alerts: { show: async () => {} },
  links: { openPage: async () => opened, openOutside: async () => opened, reserveWindow: () => () => {} },
  push: { requestPermission: async () => true },
  sharing: { share: async () => opened },
  ...parts,
});
