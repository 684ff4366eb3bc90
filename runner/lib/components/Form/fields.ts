import type { BindingScope } from '../../../data/bindings/context';
import { getInputId } from '../../../data/bindings/inputKeys';
import { getRawValue, isPendingUpload, type PendingUpload } from '../../../data/store/formInputs';
import type { StoreState } from '../../../data/store/state';
import type {
  FormFieldEntry,
  InputAttributes,
  InputType,
  LayoutObject,
  LayoutObjectOf,
  ObjectType,
} from '../../../definition/object';
import type { ScalarType } from '../../../definition/schema';

export type FormObject = LayoutObjectOf<'form'>;

/** The users' own fields that people log in with; e-mail fields are typed into as such. */
export const EMAIL = 'email' satisfies InputType;
export const USERNAME = 'username';

const getObjectId = (form: FormObject, { fieldId, binding }: FormFieldEntry): string =>
  binding?.id ?? `${form.id}-${fieldId}`;

/** What is typed for a record that doesn't exist yet is kept. */
export const isDraft = ({ attributes: { reference } }: FormObject): boolean =>
  reference === 'new' || reference === 'signup';

/** Under which key the store holds what is typed into a field. */
export const getFieldKey = (
  form: FormObject,
  field: FormFieldEntry,
  scope: Pick<BindingScope, 'getBindingsList'>,
): string => getInputId(getObjectId(form, field), scope);

/** Nothing was filled in under the key, by the form or a person; what was emptied is a value. */
export const isUntouched = (state: StoreState, key: string): boolean => getRawValue(state, key) === undefined;

/** The pictures and files that are still on their way, by the keys of their fields. */
export const getUploads = (
  state: StoreState,
  form: FormObject,
  scope: BindingScope,
): readonly (readonly [key: string, upload: PendingUpload])[] =>
  form.attributes.fields.flatMap(field => {
    const key = getFieldKey(form, field, scope);
    const value = getRawValue(state, key);
    return isPendingUpload(value) ? [[key, value] as const] : [];
  });

const objectTypes: { readonly [T in ScalarType]?: ObjectType } = {
  boolean: 'checkbox',
  image: 'imageUpload',
  file: 'fileUpload',
  location: 'locationInput',
  date: 'datePicker',
  dateOnly: 'datePicker',
};

const FINGER = 44;
const PICTURE = 160;
const FILE = 80;
const SEVERAL_LINES = 80;

/** The object that takes the value of a field. */
export function writeInput(form: FormObject, field: FormFieldEntry, invalid: boolean): LayoutObject {
  const { type, label, accessibleName = label, placeholder, multiline = false, binding } = field;
  const { icon = 'location-on', datePickerStyle = 'dateOnly' } = field;
  const { fieldStyles, submitButton } = form.attributes;
  const { errorColor = 'red', accentColor, borderColor, ...inputs } = fieldStyles?.inputs ?? {};
  const fontFamily = fieldStyles?.fontFamily ?? '@body';
  const fontSize = type === 'boolean' ? 14 : (inputs.fontSize ?? 16);
  const padding = inputs.padding || 10;
  const isPicture = type === 'image';
  const lineHeight = Math.max(FINGER, Math.ceil(fontSize * 1.3 + 2 * padding));

  const attributes = {
    ...inputs,
    ...(isPicture && { color: accentColor, imageUploadType: 'fullWidth' }),
    ...(type === 'file' && { color: accentColor ?? '#6200f3' }),
    ...(type === 'location' && { icon }),
    ...(type === 'boolean' && {
      ...fieldStyles?.labels,
      label,
      activeColor: submitButton.backgroundColor,
      inactiveColor: borderColor ?? '#ccc',
    }),
    ...(type === 'dateOnly' && { datePickerStyle }),
    ...(binding && { select: binding }),
    ...getTyping(form, field),
    isDraft: isDraft(form),
    fontFamily,
    fontSize,
    padding,
    multiline,
    placeholder,
    accessibleName,
    invalid,
    borderWidth: 1,
    borderStyle: 'solid',
    borderRadius: inputs.borderRadius || 4,
    borderColor: invalid ? errorColor : (borderColor ?? '#ddd'),
    width: form.attributes.width,
    height: isPicture ? PICTURE : type === 'file' ? FILE : multiline ? SEVERAL_LINES : lineHeight,
  };
  return {
    id: getObjectId(form, field),
    type: typeof type === 'object' ? 'select' : (objectTypes[type] ?? 'input'),
    layout: {},
    responsivity: form.responsivity,
    actions: {},
    attributes,
  } as unknown as LayoutObject;
}

/** Password managers tell a log-in from a sign-up by these. */
function getTyping(
  { attributes: { reference } }: FormObject,
  { fieldId, type }: FormFieldEntry,
): Pick<InputAttributes, 'inputType' | 'autoComplete'> {
  const isLogIn = reference === 'login';
  if (type === 'password') return { inputType: type, ...(isLogIn && { autoComplete: 'current-password' }) };
  if (type === 'number') return { inputType: type };
  const isName = isLogIn && (fieldId === EMAIL || fieldId === USERNAME);
  return { ...(fieldId === EMAIL && { inputType: EMAIL }), ...(isName && { autoComplete: 'username' }) };
}
