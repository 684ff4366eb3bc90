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

/** Both hold the same members with identical values; works for records and lists. */
export function shallowEqual(a: object, b: object): boolean {
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every(key => Object.hasOwn(b, key) && Object.is((a as PlainRecord)[key], (b as PlainRecord)[key]))
  );
}
