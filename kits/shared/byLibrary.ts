import type { Declaration } from './manifest';

type ByLibrary<Of> = Readonly<Record<string, Readonly<Record<string, Of>>>>;

/** Puts what belongs to each declaration under its library and its name there. */
export const byLibrary = <Name extends string, Of>(
  declarations: Readonly<Record<Name, Declaration>>,
  find: (name: Name) => Of,
): ByLibrary<Of> => {
  const known: Record<string, Record<string, Of>> = {};
  for (const key in declarations) {
    const { library, name } = declarations[key];
    (known[library] ??= {})[name] = find(key);
  }
  return known;
};
