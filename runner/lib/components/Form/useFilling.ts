import { useLayoutEffect, useMemo, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useRunnerContext } from '../../../context/RunnerContextLayer';
import { useScreenActivity } from '../../../context/screenActivity';
import { getFieldValue } from '../../../data/bindings/fields';
import { isRecord } from '../../../data/pure/recordPaths';
import { getRawValue, resetValue, setValues } from '../../../data/store/formInputs';
import type { StoreState } from '../../../data/store/state';
import type { FormFieldEntry } from '../../../definition/object';
import type { RecordId, StoredRecord } from '../../../definition/record';
import { toWholeRecord } from './editedRecord';
import { getFieldKey, type FormObject } from './fields';

/** Fills an edit form from its record: once that is there, and again when another one takes its place. */
export function useFilling(form: FormObject, bindingData: unknown): void {
  const runner = useRunnerContext();
  const { topScreen } = useScreenActivity();
  const { dispatch, getState } = runner.getStore();
  const isEdit = form.attributes.reference === 'record';
  const record = useMemo(
    () => (isEdit ? toWholeRecord(bindingData, form, runner) : undefined),
    [bindingData, form, isEdit, runner],
  );
  const filledFrom = useRef<RecordId>(undefined);

  const fields = useMemo(() => (isEdit ? getFilledFields(form) : []), [form, isEdit]);
  const isMissing = (state: StoreState, field: FormFieldEntry) =>
    getRawValue(state, getFieldKey(form, field, runner)) === undefined;
  const lacksValues = useSelector((state: StoreState) => fields.some(field => isMissing(state, field)));

  // What an earlier run of the app left may belong to another record.
  useLayoutEffect(() => {
    for (const field of fields) dispatch(resetValue(getFieldKey(form, field, runner)));
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  useLayoutEffect(() => {
    if (!record || !topScreen) return;
    const isOther = filledFrom.current !== undefined && filledFrom.current !== record.id;
    filledFrom.current = record.id;
    // Who was quicker than the connection keeps what they typed.
    const due = fields.filter(field => isOther || isMissing(getState(), field));
    if (due.length === 0) return;
    const values = due.map(field => [getFieldKey(form, field, runner), getInputValue(record, field)]);
    dispatch(setValues(Object.fromEntries(values)));
    // oxlint-disable-next-line react/exhaustive-deps
  }, [record, topScreen, lacksValues]);
}

const getFilledFields = ({ attributes }: FormObject) =>
  attributes.fields.filter(({ type }) => type !== 'password');

/** An input for a relation holds the other record's id. */
function getInputValue(record: StoredRecord, { fieldId, type }: FormFieldEntry): unknown {
  const value = record[fieldId];
  return (typeof type === 'object' && isRecord(value) ? getFieldValue(value, 'id') : value) ?? null;
}
