import type { AppDefinition } from '../../runner/definition/app';
import type { Screen } from '../screen';
import { type AppNames, expand } from './expand';

/**
 * The records of all screens by their ids. Each is written when it is first read, so that starting the app
 * writes only one.
 */
export function expandLazily(screens: readonly Screen[], names: AppNames): AppDefinition['components'] {
  const components = {};
  for (const screen of screens) {
    const id = names.screens[screen.name.trim()]!;
    Object.defineProperty(components, id, {
      enumerable: true,
      configurable: true,
      get() {
        const value = deepFreeze(expand(screen, names));
        Object.defineProperty(components, id, { enumerable: true, value });
        return value;
      },
    });
  }
  return components;
}

/** The runner relies on a record never changing. */
function deepFreeze<T extends object>(record: T): T {
  if (Object.isFrozen(record)) return record;
  Object.freeze(record);
  for (const member of Object.values(record)) {
    if (typeof member === 'object' && member !== null) deepFreeze(member);
  }
  return record;
}
