import { isRecord, type PlainRecord } from './recordPaths';

const known = new WeakMap<PlainRecord, string>();

/** The same text for records with the same members and values; an absent record counts as empty. */
export function hashObject(record: PlainRecord = {}): string {
  const found = known.get(record);
  if (found !== undefined) return found;
  const hash = JSON.stringify(record, sortMembers);
  known.set(record, hash);
  return hash;
}

const sortMembers = (_: string, value: unknown) =>
  isRecord(value) ? Object.fromEntries(Object.entries(value).sort(([a], [b]) => (a < b ? -1 : 1))) : value;
