import type { BindingScope } from '../../../data/bindings/context';
import { getRawValue } from '../../../data/store/formInputs';
import type { StoreState } from '../../../data/store/state';
import type { FieldErrors } from './checkFields';
import { getFieldKey, type FormObject } from './fields';

/** Shown at its field until the person changes the value. */
export interface Refusal {
  /** An empty one only marks the field. */
  readonly message: string;
  readonly value: unknown;
}

export type Refusals = Readonly<Record<string, Refusal>>;

/** The errors by field id, each with the value in which it was found. */
export const toRefusals = (
  errors: FieldErrors,
  form: FormObject,
  state: StoreState,
  scope: BindingScope,
): Refusals =>
  Object.fromEntries(
    form.attributes.fields.flatMap(field => {
      const message = errors[field.fieldId];
      if (message === undefined) return [];
      return [[field.fieldId, { message, value: getRawValue(state, getFieldKey(form, field, scope)) }]];
    }),
  );
