export type PlainRecord = Readonly<Record<string, unknown>>;

export const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The value at the end of the path, or nothing where the path breaks off. */
export const deepGet = (value: unknown, path: readonly string[]): unknown =>
  path.reduce<unknown>(
    (inner, key) => (typeof inner === 'object' && inner !== null ? (inner as PlainRecord)[key] : undefined),
    value,
  );

/** A copy of the record with the value at the end of the path; missing levels are made. */
export function deepSet(record: PlainRecord, path: readonly string[], value: unknown): PlainRecord {
  const [key, ...rest] = path;
  if (key === undefined) return record;
  const inner = record[key];
  return { ...record, [key]: rest.length ? deepSet(isRecord(inner) ? inner : {}, rest, value) : value };
}

/** { 'a.b': 1 } becomes { a: { b: 1 } }. */
export const toDeep = (flat: PlainRecord) =>
  Object.entries(flat).reduce<PlainRecord>((deep, [key, value]) => deepSet(deep, key.split('.'), value), {});

/** { a: { b: 1 } } becomes { 'a.b': 1 }. */
export const toFlat = (deep: PlainRecord): PlainRecord =>
  Object.fromEntries(
    Object.entries(deep).flatMap(([key, value]) =>
      isRecord(value)
        ? Object.entries(toFlat(value)).map(([inner, leaf]) => [`${key}.${inner}`, leaf])
        : [[key, value]],
    ),
  );
