import type { Condition } from '../../runner/definition/binding';
import type { Scope } from './scope';
import type { Test } from './values';

export const writeCondition = (test: Test, more: Partial<Condition>, scope: Scope): Condition =>
  scope.bind(test.tested, {
    ...more,
    ...(test.options && { options: { ...test.options, ...more.options } }),
    ...writeComparison(test, scope),
  });

/** No binding is put around the comparison, so that the runner sees which inputs a list depends on. */
export const writeComparison = (
  { comparator, comparison }: Test,
  scope: Scope,
): Pick<Condition, 'comparator' | 'comparison'> => {
  if (comparison === undefined) return { comparator };
  return { comparator, comparison: typeof comparison === 'string' ? comparison : comparison(scope) };
};
