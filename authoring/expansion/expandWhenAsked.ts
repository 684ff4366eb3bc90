import type { AppDefinition } from '../../runner/definition/app';
import type { Screen } from '../screen';
import type { Test } from '../values/values';
import { type AppNames, expand } from './expand';

/**
 * The records of all screens by their ids. Each is written when it is first asked for, so that starting the
 * app costs one.
 */
export function expandWhenAsked(
  screens: readonly Screen[],
  names: AppNames,
  accessTo: (name: string) => Test | undefined,
): AppDefinition['components'] {
  const components = {};
  for (const screen of screens) {
    const name = screen.name.trim();
    const id = names.screens[name]!;
    Object.defineProperty(components, id, {
      enumerable: true,
      configurable: true,
      get() {
        const value = deepFreeze(expand(screen, names, accessTo(name)));
        Object.defineProperty(components, id, { enumerable: true, value });
        return value;
      },
    });
  }
  return components;
}

/** What draws and runs a screen may rely on its record staying as it is. */
function deepFreeze<T extends object>(record: T): T {
  if (Object.isFrozen(record)) return record;
  Object.freeze(record);
  for (const member of Object.values(record)) {
    if (typeof member === 'object' && member !== null) deepFreeze(member);
  }
  return record;
}
