import type { BindingScope } from '../../../data/bindings/context';
import { getItemById } from '../../../data/store/data';
import type { AppStore } from '../../../data/store/dispatch';
import type { BindingSource } from '../../../definition/binding';
import type { RecordMeta, StoredRecord } from '../../../definition/record';

interface ListedRow {
  readonly record: StoredRecord;
  /** The ids under which what is inside the row asks for its record: the list object's and its binding's. */
  readonly listIds: readonly string[];
  /** Where the list reads its records, for those that don't say it themselves. */
  readonly source: BindingSource;
  /** Where the latest version of the record is read: an action sees what earlier ones wrote. */
  readonly store?: Pick<AppStore, 'getState'>;
}

/** Lets everything inside a row, whatever draws it, find the row's record; a tap sends it to the next screen. */
export function rowScope(outer: BindingScope, { record, listIds, source, store }: ListedRow): BindingScope {
  const { id } = record;
  const { datasourceId, tableId, collectionId = '' }: Table = { ...(source as Table), ...record._meta };
  const latest = () => store && tableId && getItemById(store.getState(), tableId, id);
  return {
    getBinding: name => (listIds.includes(name) ? withPlainId(latest() || record) : outer.getBinding(name)),
    getBindings: () => ({ ...outer.getBindings(), [`${datasourceId}.${tableId ?? collectionId}`]: id }),
    getBindingsList: () => [...outer.getBindingsList(), id],
  };
}

type Table = Omit<RecordMeta, 'id'>;

/** An id that is a number kept as text counts as the number; "042" and "1e3" are texts. */
function withPlainId(record: StoredRecord): StoredRecord {
  const number = Number(record.id);
  const isNumber = typeof record.id === 'string' && Number.isFinite(number) && String(number) === record.id;
  return isNumber ? { ...record, id: number } : record;
}
