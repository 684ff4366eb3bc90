import { isSettings, readSettings, writeSettings } from '../settings';
import type { Change } from '../storage/change';
import type { Store } from '../storage/store';
import { makeDemoRows } from './demoRows';
import type { Passwords } from './members';

/** Puts fresh demo data in the place of all records. */
export const resetDemoData = (store: Store, address: string, passwords: Passwords) =>
  store.write(change => {
    for (const row of store.allRows()) if (!isSettings(row)) change.remove(row);
    makeDemoRows(address, passwords).forEach(row => change.restore(row));
    writeSettings(store, change, { isDemo: true, address });
  });

/** Lets the links of the demo data follow when the server has moved to another address. */
export async function followAddress(store: Store, address: string) {
  const before = readSettings(store)?.address;
  if (before === undefined || before === address) return;
  await store.write(change => {
    moveLinks(store, change, before, address);
    writeSettings(store, change, { isDemo: true, address });
  });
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
