import deepEqual from 'fast-deep-equal';
import type { StoredRecord } from '../../definition/record';
import { toMoment } from '../pure/dates';
import { isRecord, type PlainRecord } from '../pure/recordPaths';
import type { DataState, TableRecords } from './state';

type Tables = DataState['tables'];

/**
 * Stores records of the service, and those included in them, in their tables. Each is merged into the one held
 * before: fields missing from it stay, and what hasn't changed keeps its identity.
 */
export function storeRecords(tables: Tables, tableId: string, records: readonly StoredRecord[]): Tables {
  const changed: Record<string, Record<string, StoredRecord>> = {};
  for (const [table, sent] of records.flatMap(record => withIncluded(tableId, record))) {
    const held = (changed[table] ?? tables[table])?.[sent.id];
    const record = withServiceTime(sent);
    const merged = held
      ? mergeRecord(held, isOlder(record, held) ? whatLacks(held, record) : record)
      : record;
    if (merged !== held) (changed[table] ??= { ...tables[table] })[record.id] = merged;
  }
  return Object.keys(changed).length ? { ...tables, ...changed } : tables;
}

const withServiceTime = (record: StoredRecord): StoredRecord =>
  record._meta ? { ...record, _meta: { ...record._meta, updatedAt: record.updated_at } } : record;

/** The answer has been overtaken by one that told of a later change. */
const isOlder = (record: StoredRecord, held: StoredRecord) =>
  toMoment(record.updated_at) < toMoment(held._meta?.updatedAt);

const whatLacks = (held: StoredRecord, record: StoredRecord): PlainRecord =>
  Object.fromEntries(Object.entries(record).filter(([field]) => !(field in held)));

export function withoutRecord(tables: Tables, tableId: string, id: StoredRecord['id']): Tables {
  const { [id]: removed, ...others }: TableRecords = tables[tableId] ?? {};
  return removed ? { ...tables, [tableId]: others } : tables;
}

function withIncluded(tableId: string, record: StoredRecord): [string, StoredRecord][] {
  const found: [string, StoredRecord][] = [[tableId, record]];
  for (const value of Object.values(record)) {
    for (const inner of Array.isArray(value) ? value : [value]) {
      if (isStoredRecord(inner)) found.push(...withIncluded(inner._meta.tableId, inner));
    }
  }
  return found;
}

type Included = StoredRecord & { readonly _meta: { readonly tableId: string } };

const isStoredRecord = (value: unknown): value is Included =>
  isRecord(value) && isRecord(value._meta) && typeof value._meta.tableId === 'string';

/** The held record with the fields set over it; the held one itself when they say nothing new. */
export function mergeRecord<Held extends StoredRecord>(
  held: Held,
  fields: Readonly<Record<string, unknown>>,
): Held {
  let changes: Record<string, unknown> | undefined;
  for (const key of Object.keys(fields)) {
    const value = merge(held[key], fields[key]);
    if (value !== held[key]) (changes ??= {})[key] = value;
  }
  return changes ? { ...held, ...changes } : held;
}

function merge(held: unknown, value: unknown): unknown {
  if (held === value || deepEqual(held, value)) return held;
  if (Array.isArray(held) && Array.isArray(value))
    return value.map((item, index) => merge(held[index], item));
  if (!isRelated(held)) return value;
  // A related record may come whole or as its id alone, which says less of the same record.
  if (value === held.id) return held;
  return isRelated(value) && value.id === held.id ? mergeRecord(held, value) : value;
}

const isRelated = (value: unknown): value is StoredRecord => isRecord(value) && value.id != null;
