import { useEffect, useRef } from 'react';
import { useRunnerContext } from '../../../context/RunnerContextLayer';
import { isRecord, type PlainRecord } from '../../../data/pure/recordPaths';
import { changeValue, resetValue } from '../../../data/store/formInputs';
import { hasRole, type KitObject, type Plan } from './getPlan';
import { getFormKey } from './resolveProps';

interface Held {
  readonly value: unknown;
  readonly initial: unknown;
}

/** Keeps what a kit's form values begin with in the store until a person changes it, and clears it at the end. */
export function useFormValues(object: KitObject, plan: Plan | null, resolved: PlainRecord): void {
  const { dispatch } = useRunnerContext().getStore();
  const lastInitials = useRef<Map<string, unknown>>(null);

  useEffect(() => {
    const isFirst = lastInitials.current === null;
    const lasts = (lastInitials.current ??= new Map());
    for (const [key, { value, initial }] of formValuesOf(object, plan, resolved)) {
      const last = isFirst ? initial : lasts.get(key);
      lasts.set(key, initial);
      const isDue =
        (value === undefined && initial !== undefined) ||
        (isFirst && Boolean(initial)) ||
        !isSame(last, initial);
      if (!isDue) continue;
      if (isFirst || isSame(value, last)) dispatch(changeValue(key, initial || ''));
      else if (value === undefined) dispatch(changeValue(key, ''));
    }
  });
  useEffect(
    () => () => {
      for (const [key] of formValuesOf(object, plan, {})) dispatch(resetValue(key));
    },
    [dispatch, object, plan],
  );
}

function formValuesOf(
  object: KitObject,
  plan: Plan | null,
  resolved: PlainRecord,
): readonly (readonly [string, Held])[] {
  if (!plan) return [];
  return [plan.own, ...plan.groups].flatMap(({ name, props }) =>
    props
      .filter(prop => hasRole(prop, 'formValue'))
      .map(prop => {
        const values = name ? (resolved[name] as PlainRecord | undefined) : resolved;
        return [getFormKey(object, name, prop), values?.[prop.name] as Held] as const;
      }),
  );
}

/** Two records are the same file when name, address and size are. */
function isSame(a: unknown, b: unknown): boolean {
  if (!isRecord(a) || !isRecord(b)) return a === b;
  return ['filename', 'url', 'size'].every(member => a[member] === b[member]);
}
