import { lazyRecord } from '../../runner/definition/lazyRecord';
import type { Declaration } from './manifest';

type ByLibrary<Of> = Readonly<Record<string, Readonly<Record<string, Of>>>>;

/** Puts what belongs to each declaration under its library and its name there; it is only found when it is read. */
export const byLibrary = <Key extends string, Of>(
  declarations: Readonly<Record<Key, Declaration>>,
  find: (key: Key) => Of,
): ByLibrary<Of> => {
  const keys: Record<string, Record<string, Key>> = {};
  for (const key in declarations) {
    const { library, name } = declarations[key];
    (keys[library] ??= {})[name] = key;
  }
  const known = Object.entries(keys).map(([library, names]) => [
    library,
    lazyRecord(Object.keys(names), name => find(names[name]!)),
  ]);
  return Object.fromEntries(known) as ByLibrary<Of>;
};
