import { onceForEach } from './onceForEach';
import { isRecord, type PlainRecord } from './recordPaths';

/** The same text for records with the same members and values; an absent record counts as empty. */
export const hashObject = (record: PlainRecord = {}): string => hash(record);

const hash = onceForEach((record: PlainRecord) => JSON.stringify(record, sortMembers));

const sortMembers = (_: string, value: unknown) =>
  isRecord(value) ? Object.fromEntries(Object.entries(value).sort(([a], [b]) => (a < b ? -1 : 1))) : value;
