import type { KeyValueStorage } from './contracts/storage';
import { createStorage } from './createStorage';
import { readSessionCookies, removeSessionCookie } from './sessionCookies';

export type * from './contracts/storage';

export const storage: KeyValueStorage = createStorage({
  read: async key => localStorage.getItem(key) ?? readSessionCookies().get(key) ?? null,
  write: async (key, text) => localStorage.setItem(key, text),
  async remove(key) {
    removeSessionCookie(key);
    localStorage.removeItem(key);
  },
  keys: async () => [...Object.keys(localStorage), ...readSessionCookies().keys()],
});
