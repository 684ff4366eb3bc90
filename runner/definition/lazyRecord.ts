/** A record whose members are made when they are first read. */
export function lazyRecord<Member>(
  keys: Iterable<string>,
  make: (key: string) => Member,
): Readonly<Record<string, Member>> {
  const record: Record<string, Member> = {};
  for (const key of keys) {
    Object.defineProperty(record, key, {
      enumerable: true,
      configurable: true,
      get() {
        const value = make(key);
        Object.defineProperty(record, key, { enumerable: true, value });
        return value;
      },
    });
  }
  return record;
}
