import { isEmpty } from '../../../data/bindings/conditions';
import { isEmailAddress } from '../../../data/pure/isEmailAddress';
import type { PlainRecord } from '../../../data/pure/recordPaths';
import type { FormFieldEntry } from '../../../definition/object';
import { EMAIL } from './fields';

/** Why fields are refused, by field id; an empty text only marks the field. */
export type FieldErrors = Readonly<Record<string, string>>;

/** What can be said of typed values without asking the service. */
export function checkFields(fields: readonly FormFieldEntry[], values: PlainRecord): FieldErrors {
  const errors: Record<string, string> = {};
  for (const { fieldId, required, requiredText = '' } of fields) {
    const isEmail = fieldId === EMAIL;
    if (!required && !isEmail) continue;
    const value = values[fieldId];
    if (isEmpty(value) || value === false) errors[fieldId] = requiredText;
    else if (isEmail && !isEmailAddress(String(value))) errors[fieldId] = '';
  }
  return errors;
}
