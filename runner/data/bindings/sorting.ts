import type { SortSpec } from '../../definition/binding';
import type { Coordinates, StoredRecord } from '../../definition/record';
import { kilometersBetweenLocations } from '../pure/distance';
import { isRecord } from '../pure/recordPaths';
import { toComparable } from '../pure/texts';

type Key = string | number | boolean;

/** Texts are ordered without regard to case; an upload, a place or a record has no order. */
function getKey(value: unknown): Key | undefined {
  if (typeof value === 'string') return value ? toComparable(value) : undefined;
  return typeof value === 'number' || typeof value === 'boolean' ? value : undefined;
}

const getDistance = (place: unknown, from: Coordinates) =>
  isRecord(place) && place.coordinates
    ? kilometersBetweenLocations(place.coordinates as Coordinates, from)
    : undefined;

/**
 * A sorted copy. Records with equal keys keep their order and those without a key come last, in
 * both directions. Places are ordered by their distance from the given point.
 */
export function sortItems(
  records: readonly StoredRecord[],
  { fieldId, direction, type }: SortSpec,
  from?: Coordinates,
): readonly StoredRecord[] {
  const read =
    type === 'location' && from
      ? (record: StoredRecord) => getDistance(record[fieldId], from)
      : (record: StoredRecord) => getKey(record[fieldId]);
  const keyed: { readonly record: StoredRecord; readonly key: Key }[] = [];
  const unkeyed: StoredRecord[] = [];
  for (const record of records) {
    const key = read(record);
    if (key === undefined) unkeyed.push(record);
    else keyed.push({ record, key });
  }
  const later = direction === undefined || direction === 'asc' ? 1 : -1;
  keyed.sort((a, b) => (a.key > b.key ? later : a.key < b.key ? -later : 0));
  return [...keyed.map(({ record }) => record), ...unkeyed];
}
