import type { KeyValueStorage } from './contracts/storage';
import { storageOver } from './storageOver';

export type * from './contracts/storage';

export const storage: KeyValueStorage = storageOver({
  read: async key => localStorage.getItem(key),
  write: async (key, text) => localStorage.setItem(key, text),
  remove: async key => localStorage.removeItem(key),
  keys: async () => Object.keys(localStorage),
});
