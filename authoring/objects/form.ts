import type {
  FormAttributes,
  FormButtonAttributes,
  FormFieldEntry,
  HiddenFieldEntry,
} from '../../runner/definition/object';
import type { Actions } from '../actions';
import { type Tables, toFieldType } from '../schema/datasource';
import type { RelationField } from '../schema/fields';
import { type Changes, writeChanges } from '../values/changes';
import type { RecordReference, Records } from '../values/records';
import type { TableReference } from '../values/tableReference';
import { type TextFieldOf, writeChoices } from './choices';
import { fieldColors } from './inputs';
import { type Common, describe, type Writer, type ScreenObject, splitCommon, type Written } from './object';

interface FieldOptions<S extends Tables, T extends keyof S> {
  readonly label: string;
  /** What the field is called if its label is empty. */
  readonly accessibleName?: string;
  readonly placeholder?: string;
  readonly required?: boolean;
  readonly multiline?: boolean;
  /** Saved with the record if the field is left empty. */
  readonly ifEmpty?: Changes<S, T>;
}

interface ChoiceOptions<S extends Tables, T extends keyof S, To extends keyof S> extends FieldOptions<S, T> {
  readonly choices: Records<S, To>;
  /** The field that names each choice. */
  readonly shows: TextFieldOf<S, To>;
}

interface FormOptions<S extends Tables, T extends keyof S> extends Omit<Common, 'tap'> {
  /** What the person fills in, from top to bottom. */
  readonly fields: {
    readonly [F in keyof S[T]['fields']]?: S[T]['fields'][F] extends RelationField<infer To>
      ? ChoiceOptions<S, T, To>
      : FieldOptions<S, T>;
  };
  /** Saved with the record, but not shown. */
  readonly hidden?: Changes<S, T>;
  readonly submit: string;
  readonly submitLook?: FormButtonAttributes;
  /** What follows once the record is saved. */
  readonly next?: Actions;
}

type Form = ScreenObject<'form'>;

const formBuilder =
  (reference: 'new' | 'signup' | 'login') =>
  <S extends Tables, T extends keyof S>(table: TableReference<S, T>, options: FormOptions<S, T>): Form =>
    form(reference, table, options);

export const createForm = formBuilder('new');
export const signUpForm = formBuilder('signup');
export const logInForm = formBuilder('login');

/** Starts out filled with what the record holds. */
export const editForm = <S extends Tables, T extends keyof S>(
  record: RecordReference<S, T>,
  options: FormOptions<S, T>,
): Form => form('record', record.table, options, { boundTo: { read: record.read } });

function form<S extends Tables, T extends keyof S>(
  reference: FormAttributes['reference'],
  table: TableReference<S, T>,
  options: FormOptions<S, T>,
  bound: Pick<Written<'form'>, 'boundTo'> = {},
): Form {
  const { common, own } = splitCommon(options);
  const { fields, hidden, submit, submitLook, next } = own;
  const { datasourceId, tables, name } = table;
  const { id: tableId, fields: declared } = tables[name]!;
  const types = new Map(
    Object.values(declared).map(field => [field.id, toFieldType(field, tables, datasourceId)]),
  );
  const shown = Object.entries(fields).map(([fieldName, fieldOptions]) => ({
    fieldId: declared[fieldName]!.id,
    fieldOptions: fieldOptions as FieldOptions<S, T> | ChoiceOptions<S, T, keyof S>,
  }));

  return describe({
    type: 'form',
    common,
    size: () => ({ height: shown.length * FIELD_HEIGHT + BUTTON_HEIGHT, grows: true }),
    write: writer => ({
      ...bound,
      fieldTypes: shown.map(({ fieldId }) => types.get(fieldId)!).filter(type => typeof type === 'string'),
      attributes: {
        reference,
        collection: { datasourceId, tableId },
        fields: shown.map(({ fieldId, fieldOptions }) => ({
          fieldId,
          type: types.get(fieldId)!,
          ...writeField(fieldOptions, writer),
        })),
        hiddenFields: [
          ...writeHidden(table, hidden, writer),
          ...shown.flatMap(({ fieldId, fieldOptions }) =>
            writeHidden(table, fieldOptions.ifEmpty, writer).map(field => ({ ...field, ifEmpty: fieldId })),
          ),
        ],
        submitButton: {
          text: submit,
          backgroundColor: '@secondary',
          fontFamily: '@body',
          fontWeight: '500',
          ...submitLook,
          action: next ? writer.act(next) : null,
        },
        fieldStyles: {
          inputs: {
            ...fieldColors,
            errorColor: '#ee0000',
            accentColor: '@secondary',
            fontFamily: '@body',
          },
          labels: { color: '@text', fontFamily: '@body' },
        },
      },
    }),
  });
}

const FIELD_HEIGHT = 96;
const BUTTON_HEIGHT = 76;

const writeHidden = <S extends Tables, T extends keyof S>(
  table: TableReference<S, T>,
  changes: Changes<S, T> = {},
  writer: Writer,
): readonly HiddenFieldEntry[] =>
  writeChanges(table, changes, writer).map(({ fieldId, source }) => ({ fieldId, value: source }));

function writeField<S extends Tables, T extends keyof S>(
  {
    label,
    accessibleName,
    placeholder,
    required,
    multiline,
    ...more
  }: FieldOptions<S, T> | ChoiceOptions<S, T, keyof S>,
  writer: Writer,
): Omit<FormFieldEntry, 'fieldId' | 'type'> {
  return {
    label,
    ...(accessibleName && { accessibleName }),
    ...(placeholder && { placeholder }),
    ...(required && { required, requiredText: 'This field is required.' }),
    ...(multiline && { multiline }),
    ...('choices' in more && { binding: writeChoices(more.choices, more.shows, writer) }),
  };
}
