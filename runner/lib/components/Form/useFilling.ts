import { useLayoutEffect, useMemo, useRef } from 'react';
import { useRunnerContext } from '../../../context/runnerContext';
import { useScreenActivity } from '../../../context/screenActivity';
import { getFieldValue } from '../../../data/bindings/fields';
import { isRecord } from '../../../data/pure/recordPaths';
import { getRawValue, resetValue, setValues } from '../../../data/store/formInputs';
import type { StoreState } from '../../../data/store/state';
import type { FormFieldEntry } from '../../../definition/object';
import type { RecordId, StoredRecord } from '../../../definition/record';
import { toWholeRecord } from './editedRecord';
import { getFieldKey, type FormObject } from './fields';
import { useStoreState } from '../../../context/useStoreState';

/**
 * Fills an edit form from its record: once that is there, and again when another one takes its place. Says
 * whether the record is still on its way.
 */
export function useFilling(form: FormObject, bindingData: unknown): boolean {
  const runner = useRunnerContext();
  const { active, topScreen } = useScreenActivity();
  const { dispatch, getState } = runner.getStore();
  /** Null while there was no record to fill the form from. */
  const filledFrom = useRef<RecordId | null>(undefined);

  const { record, fields } = useMemo(() => {
    const isEdit = form.attributes.reference === 'record';
    const filled = form.attributes.fields.filter(({ type }) => isEdit && type !== 'password');
    return {
      record: isEdit ? toWholeRecord(bindingData, form, runner) : undefined,
      fields: filled.map(field => ({ field, key: getFieldKey(form, field, runner) })),
    };
  }, [bindingData, form, runner]);
  const lacksValues = useStoreState(state => fields.some(({ key }) => isMissing(state, key)));

  useLayoutEffect(() => {
    if (filledFrom.current === undefined) {
      // What an earlier run of the app left may belong to another record.
      for (const { key } of fields) dispatch(resetValue(key));
      filledFrom.current = null;
    }
    if (!record || !topScreen) return;
    const isOther = filledFrom.current !== null && filledFrom.current !== record.id;
    if (!isOther && !lacksValues) return;
    filledFrom.current = record.id;
    // Who was quicker than the connection keeps what they typed.
    const due = fields.filter(({ key }) => isOther || isMissing(getState(), key));
    dispatch(setValues(Object.fromEntries(due.map(({ key, field }) => [key, getInputValue(record, field)]))));
  }, [dispatch, fields, getState, lacksValues, record, topScreen]);

  return form.attributes.reference === 'record' && !record && !active;
}

const isMissing = (state: StoreState, key: string): boolean => getRawValue(state, key) === undefined;

/** An input for a relation holds the other record's id. */
function getInputValue(record: StoredRecord, { fieldId, type }: FormFieldEntry): unknown {
  const value = record[fieldId];
  return (typeof type === 'object' && isRecord(value) ? getFieldValue(value, 'id') : value) ?? null;
}
