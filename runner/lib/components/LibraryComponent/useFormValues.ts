import { useEffect, useRef } from 'react';
import { useRunnerContext } from '../../../context/runnerContext';
import { evaluateBinding } from '../../../data/bindings/evaluate';
import { isRecord, type PlainRecord } from '../../../data/pure/recordPaths';
import { changeValue, resetValue } from '../../../data/store/formInputs';
import type { ValueSource } from '../../../definition/binding';
import type { FormValue } from '../../../definition/kit';
import { asValues, hasRole, type KitObject, type DeclaredProps } from './getDeclaredProps';
import { getFormKey } from './resolveProps';
import { isUpload } from './uploadPicked';

/** Keeps what a kit's form values begin with in the store until a person changes it, and clears it at the end. */
export function useFormValues(
  object: KitObject,
  declared: DeclaredProps | null,
  resolved: PlainRecord,
): void {
  const runner = useRunnerContext();
  const { dispatch, getState } = runner.getStore();
  const lastInitials = useRef<Map<string, unknown>>(null);

  useEffect(() => {
    const isFirst = lastInitials.current === null;
    const lasts = (lastInitials.current ??= new Map());
    for (const { key, group, prop } of formValuesOf(object, declared)) {
      const shown = group.name ? asValues(resolved[group.name]) : resolved;
      const { value, initial } = shown[prop.name] as FormValue;
      const last = isFirst ? initial : lasts.get(key);
      lasts.set(key, initial);
      const isDue =
        (value === undefined && initial !== undefined) ||
        (isFirst && Boolean(initial)) ||
        !isSame(last, initial);
      if (!isDue) continue;
      if (isFirst || isSame(value, last)) {
        // Actions write the stored file, not the source that the component shows.
        const stored = group.values[prop.name] as ValueSource | undefined;
        const begun = isUpload(prop) ? evaluateBinding(getState(), stored, runner) : initial;
        dispatch(changeValue(key, begun || ''));
      } else if (value === undefined) dispatch(changeValue(key, ''));
    }
  });
  useEffect(
    () => () => {
      for (const { key } of formValuesOf(object, declared)) dispatch(resetValue(key));
    },
    [dispatch, object, declared],
  );
}

const formValuesOf = (object: KitObject, declared: DeclaredProps | null) =>
  (declared ? [declared.own, ...declared.groups] : []).flatMap(group =>
    group.props
      .filter(prop => hasRole(prop, 'formValue'))
      .map(prop => ({ key: getFormKey(object, group.name, prop), group, prop })),
  );

/** Two records are the same file when name, address and size are. */
function isSame(a: unknown, b: unknown): boolean {
  if (!isRecord(a) || !isRecord(b)) return a === b;
  return ['filename', 'url', 'size', 'uri'].every(member => a[member] === b[member]);
}
