import type { Change } from '../storage/change';
import type { Row } from '../storage/row';
import type { Store } from '../storage/store';
import { toIds } from './reader';
import { getFields, isFarSide, isRelation } from './schema';

/** Removes a record, and its id from every record that leads to it. */
export function removeRecord(store: Store, change: Change, removed: Row) {
  for (const [fieldId, { type }] of getFields(removed.tableId)) {
    if (!isRelation(type) || !isFarSide(type)) continue;
    for (const row of store.rows(type.tableId).values()) {
      const value = row.fields[fieldId];
      if (!toIds(value).includes(removed.id)) continue;
      const rest = Array.isArray(value) ? value.filter(id => id !== removed.id) : null;
      change.update(row, { [fieldId]: rest });
    }
  }
  change.remove(removed);
}
