import type { RunnerContext } from '../../../context/runnerContext';
import { getActionSourceValue, type ActionValues } from '../../../data/bindings/actionValues';
import { isEmpty } from '../../../data/bindings/conditions';
import type { PlainRecord } from '../../../data/pure/recordPaths';
import type { StoreState } from '../../../data/store/state';
import type { ActionItem } from '../../../definition/action';
import type { RecordId } from '../../../definition/record';
import { EMAIL, getFieldKey, isUntouched, USERNAME, type FormObject } from './fields';

/** What is typed, by field id, as it is sent. */
export function readTyped(state: StoreState, form: FormObject, runner: RunnerContext): ActionValues {
  const { fields, reference } = form.attributes;
  const entries = fields.flatMap(field => {
    const objectId = getFieldKey(form, field, runner);
    const dataType = typeof field.type === 'object' ? 'object' : field.type;
    const entry = getActionSourceValue(state, { type: 'input', dataType, objectId }, runner);
    // Neither filled from the record nor changed, or no new password: the record keeps what it has.
    const isBlank = field.type === 'password' ? isEmpty(entry.value) : isUntouched(state, objectId);
    return reference === 'record' && isBlank ? [] : [[field.fieldId, entry] as const];
  });
  return Object.fromEntries(entries);
}

/** The values of the hidden fields, which are written along. Some depend on what is left empty. */
export function readHidden(
  state: StoreState,
  form: FormObject,
  runner: RunnerContext,
  typed: PlainRecord,
): ActionValues {
  const { hiddenFields = [] } = form.attributes;
  const isLeftEmpty = (fieldId: string) => fieldId in typed && isEmpty(typed[fieldId]);
  const written = hiddenFields.filter(({ ifEmpty }) => ifEmpty === undefined || isLeftEmpty(ifEmpty));
  return Object.fromEntries(
    written.map(({ fieldId, value }) => [fieldId, getActionSourceValue(state, value, runner)]),
  );
}

/** Names the write of one submit. */
const getId = (): string => `${Date.now()}-${Math.round(Math.random() * 100_000)}`;

/** The action by which the form creates or changes its record, or lets the member in. */
export function writeAction({ attributes }: FormObject, objectId: RecordId | undefined): ActionItem {
  const { reference, collection, fields, submitButton } = attributes;
  const id = getId();
  const write = { ...collection, fields: [] };
  const errorMessage = submitButton.errorMessage && { errorMessage: submitButton.errorMessage };
  const has = (name: string) => fields.some(({ fieldId }) => fieldId === name);
  switch (reference) {
    case 'new':
      return { id, actionType: 'createObject', options: write };
    case 'signup':
      return { id, actionType: 'signup', options: { ...write, ...errorMessage } };
    case 'login': {
      const authType = ([EMAIL, USERNAME] as const).find(has);
      const options = {
        datasourceId: collection.datasourceId,
        ...(authType && { authType }),
        ...errorMessage,
      };
      return { id, actionType: 'authenticate', options };
    }
    case 'record':
      return {
        id,
        actionType: 'updateObject',
        options: { ...write, ...(objectId !== undefined && { objectId }) },
      };
  }
}
