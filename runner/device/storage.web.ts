import type { KeyValueStorage } from './contracts/storage';
import { createStorage } from './createStorage';

export type * from './contracts/storage';

export const storage: KeyValueStorage = createStorage({
  read: async key => localStorage.getItem(key),
  write: async (key, text) => localStorage.setItem(key, text),
  remove: async key => localStorage.removeItem(key),
  keys: async () => Object.keys(localStorage),
});
