import { useLayoutEffect, useMemo, useRef } from 'react';
import { useRunnerContext } from '../../../context/runnerContext';
import { useScreenActivity } from '../../../context/screenActivity';
import { getFieldValue } from '../../../data/bindings/fields';
import { isRecord } from '../../../data/pure/recordPaths';
import { resetValue, setValues } from '../../../data/store/formInputs';
import type { FormFieldEntry } from '../../../definition/object';
import type { RecordId, StoredRecord } from '../../../definition/record';
import { toWholeRecord } from './editedRecord';
import { getFieldKey, isUntouched, type FormObject } from './fields';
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
  const lacksValues = useStoreState(state => fields.some(({ key }) => isUntouched(state, key)));

  useLayoutEffect(() => {
    const clear = () => fields.forEach(({ key }) => dispatch(resetValue(key)));
    if (filledFrom.current === undefined) {
      // What was typed on an earlier visit may belong to another record.
      clear();
      filledFrom.current = null;
    }
    if (!record || !topScreen) return;
    if (filledFrom.current !== null && filledFrom.current !== record.id) clear();
    filledFrom.current = record.id;
    // Who was quicker than the connection keeps what they typed.
    const due = fields.filter(({ key }) => isUntouched(getState(), key));
    const values = due.map(({ key, field }) => [key, getInputValue(record, field)] as const);
    dispatch(setValues(Object.fromEntries(values.filter(([, value]) => value !== undefined))));
  }, [dispatch, fields, getState, lacksValues, record, topScreen]);

  return form.attributes.reference === 'record' && !record && !active;
}

/** An input for a relation holds the other record's id. What the record doesn't tell of isn't filled in. */
function getInputValue(record: StoredRecord, { fieldId, type }: FormFieldEntry): unknown {
  const value = record[fieldId];
  return typeof type === 'object' && isRecord(value) ? (getFieldValue(value, 'id') ?? null) : value;
}
