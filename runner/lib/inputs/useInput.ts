import { useCallback, useLayoutEffect } from 'react';
import { useRunnerContext } from '../../context/runnerContext';
import { useBoundValue } from '../../context/useBoundValue';
import { getInputId } from '../../data/bindings/inputKeys';
import {
  changeValue,
  getRawValue,
  markDraft,
  markSecret,
  resetValue,
  setDefaultValue,
} from '../../data/store/formInputs';
import type { LayoutObject } from '../../definition/object';

interface Options {
  /** Counts until the person gives another value, an empty one included. */
  readonly preset?: unknown;
  readonly isPassword?: boolean;
}

/** The value that an input keeps in the store, and how to change it. Undefined: the input is untouched. */
export function useInput(
  { id, attributes: { isDraft = false, secret = false } }: Pick<LayoutObject, 'id' | 'attributes'>,
  { preset, isPassword = false }: Options = {},
) {
  const runner = useRunnerContext();
  const { dispatch } = runner.getStore();
  const inputId = getInputId(id, runner);
  const value = useBoundValue(getRawValue, inputId);
  const isUntouched = value === undefined;
  const isSecret = secret || isPassword;

  useLayoutEffect(() => {
    if (isSecret) dispatch(markSecret(inputId));
  }, [dispatch, inputId, isSecret]);

  // An action that has used the value up takes the preset along: the next record begins with it again.
  useLayoutEffect(() => {
    dispatch(setDefaultValue(inputId, preset));
  }, [dispatch, inputId, isUntouched, preset]);

  const screen = runner.getComponent()?.id;
  useLayoutEffect(() => {
    if (isDraft && screen) {
      dispatch(markDraft(inputId, screen));
      return undefined;
    }
    // Rows go and come back while their list is scrolled: what is typed in them stays.
    if (inputId !== id) return undefined;
    return () => void dispatch(resetValue(id));
  }, [dispatch, id, inputId, isDraft, screen]);

  return {
    inputId,
    value,
    change: useCallback((next: unknown) => void dispatch(changeValue(inputId, next)), [dispatch, inputId]),
  };
}
