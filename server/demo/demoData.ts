import { tables } from '../../app/schema';
import { isPassword } from '../sessions/passwords';
import { isSettings, readSettings, writeSettings } from '../storage/settings';
import type { Change } from '../storage/change';
import type { Store } from '../storage/store';
import { makeDemoRows } from './demoRows';
import { accounts, hashDemoPasswords, toSecrets } from './members';

/** The demo data of a server at this address, whose accounts all have this password. */
export async function prepareDemoData(store: Store, address: string, password: string) {
  const hashed = await hashDemoPasswords(password);
  const settings = { address, password: hashed.own.password };

  return {
    /** Puts fresh demo data in the place of all records. */
    reset: () =>
      store.write(change => {
        for (const row of store.allRows()) if (!isSettings(row)) change.remove(row);
        makeDemoRows(address, hashed).forEach(row => change.restore(row));
        writeSettings(store, change, settings);
      }),

    /** Lets stored demo data follow a server that has started with another address or password. */
    async follow() {
      const before = readSettings(store)?.demo;
      if (!before) return;
      const isKnown = await isPassword(password, before.password);
      if (isKnown && before.address === address) return;
      await store.write(change => {
        if (before.address !== address) moveLinks(store, change, before.address, address);
        if (!isKnown) {
          for (const email of Object.keys(accounts)) {
            const user = store.findBy(tables.Users.id, tables.Users.fields.Email.id, email);
            if (user) change.update(user, {}, toSecrets(email, hashed));
          }
        }
        writeSettings(store, change, isKnown ? { ...before, address } : settings);
      });
    },
  };
}

function moveLinks(store: Store, change: Change, before: string, address: string) {
  for (const row of store.allRows()) {
    const moved = Object.entries(row.fields).flatMap(([fieldId, value]) =>
      typeof value === 'string' && value.startsWith(`${before}/`)
        ? [[fieldId, address + value.slice(before.length)]]
        : [],
    );
    if (moved.length) change.update(row, Object.fromEntries(moved));
  }
}
