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
    Object.defineProperty(components, names.screens[name]!, {
      enumerable: true,
      configurable: true,
      get() {
        const value = expand(screen, names, accessTo(name));
        Object.defineProperty(components, value.id, { enumerable: true, value });
        return value;
      },
    });
  }
  return components;
}
