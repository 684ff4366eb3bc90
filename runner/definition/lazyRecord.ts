/**
 * A record whose members are made when they are first read. The built app evaluates a module only when something of it
 * is used (`inlineRequires` in metro.config.js), so what only later screens name costs the start nothing.
 */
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
