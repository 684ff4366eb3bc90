import equal from 'fast-deep-equal';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { useRunnerContext } from '../../../context/runnerContext';
import { evaluateBinding } from '../../../data/bindings/evaluate';
import type { PlainRecord } from '../../../data/pure/recordPaths';
import { resetValue, setDefaultValue } from '../../../data/store/formInputs';
import type { ValueSource } from '../../../definition/binding';
import type { FormValue } from '../../../definition/kit';
import { asValues, hasRole, type KitObject, type DeclaredProps } from './getDeclaredProps';
import { getFormKey } from './resolveProps';
import { isUpload } from './uploadPicked';

/** Presets a kit's form values with what they begin with, and clears them at the end. */
export function useFormValues(
  object: KitObject,
  declared: DeclaredProps | null,
  resolved: PlainRecord,
): void {
  const runner = useRunnerContext();
  const { dispatch, getState } = runner.getStore();

  const told = useRef<Record<string, unknown>>({});
  useLayoutEffect(() => {
    for (const { key, group, prop } of formValuesOf(object, declared)) {
      const shown = group.name ? asValues(resolved[group.name]) : resolved;
      const { value, initial } = shown[prop.name] as FormValue;
      // An action that has used the value up takes its preset along. Rows share theirs: each tells its own once.
      if (value !== undefined && equal(told.current[key], initial)) continue;
      told.current[key] = initial;
      // Actions write the stored file, not the source that the component shows.
      const preset = isUpload(prop)
        ? evaluateBinding(getState(), group.values[prop.name] as ValueSource | undefined, runner)
        : initial;
      dispatch(setDefaultValue(key, preset));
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
