import type { DataSource, ValueSource } from '../../runner/definition/binding';
import type { FieldAssignment } from '../../runner/definition/action';
import type { Tables } from '../schema/datasource';
import type { RelationField, ScalarField } from '../schema/fields';
import { RecordReference } from './records';
import type { TableReference } from './tableReference';
import type { Scope } from './scope';
import { type Text, writeFormula, writeText } from './text';
import {
  type DateValue,
  type DayValue,
  type FileValue,
  type FlagValue,
  type ImageValue,
  Moment,
  NumberFormula,
  type NumberValue,
  type PlaceValue,
  Value,
} from './values';

interface WrittenAs {
  text: Text;
  password: Text;
  number: number | NumberValue | NumberFormula;
  boolean: boolean | FlagValue;
  date: DateValue;
  dateOnly: DayValue;
  image: ImageValue;
  file: FileValue;
  location: PlaceValue;
}

type Change<S extends Tables, F> =
  F extends ScalarField<infer Kind extends keyof WrittenAs>
    ? WrittenAs[Kind]
    : F extends RelationField<infer To, string, 'belongsTo'>
      ? RecordReference<S, To>
      : F extends RelationField<infer To, string, 'manyToMany'>
        ? SetChange<S, To>
        : never;

/** What is written into the fields of a record, by their names. */
export type Changes<S extends Tables, T extends keyof S> = {
  readonly [F in keyof S[T]['fields']]?: Change<S, S[T]['fields'][F]>;
};

/** Adds a record to the set that a relation field holds, or removes it. The rest of the set stays. */
class SetChange<S extends Tables, T extends keyof S> {
  constructor(
    readonly record: RecordReference<S, T>,
    readonly operation: 'createAssociation' | 'deleteAssociation',
  ) {}
}

export const adding = <S extends Tables, T extends keyof S>(record: RecordReference<S, T>) =>
  new SetChange(record, 'createAssociation');

export const removing = <S extends Tables, T extends keyof S>(record: RecordReference<S, T>) =>
  new SetChange(record, 'deleteAssociation');

export function writeChanges<S extends Tables, T extends keyof S>(
  table: TableReference<S, T>,
  changes: Changes<S, T>,
  scope: Scope,
): FieldAssignment[] {
  const { fields } = table.tables[table.name]!;
  return Object.entries(changes).map(([name, change]) => ({
    fieldId: fields[name]!.id,
    source: writeChange(change as AnyChange, scope),
  }));
}

type AnyChange =
  Text | number | boolean | Value | RecordReference<Tables, string> | SetChange<Tables, string>;

function writeChange(change: AnyChange, scope: Scope): ValueSource {
  if (change instanceof SetChange) {
    const record = change.record.read(scope) as DataSource;
    return { ...record, options: { operation: change.operation } };
  }
  if (change instanceof Moment) return writeFormula(scope.bind(change.read), 'date', scope);
  if (change instanceof NumberFormula) return writeFormula(change.node(scope), 'number', scope);
  if (change instanceof Value || change instanceof RecordReference) return change.read(scope);
  if (typeof change === 'number') return writeFormula(String(change), 'number', scope);
  return typeof change === 'boolean' ? change : writeText(change, scope);
}
