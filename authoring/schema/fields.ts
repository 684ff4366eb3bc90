import type { ScalarType } from '../../runner/definition/schema';

/** A field of a table. `storedName` is set where the table has two fields of the same name. */
export interface ScalarField<K extends ScalarType = ScalarType> {
  readonly kind: K;
  readonly id: string;
  readonly storedName?: string;
}

/** A field that leads to another table. Seen from there, the relation has the name `reverseName`. */
export interface RelationField<
  To extends string = string,
  ReverseName extends string = string,
  Kind extends 'belongsTo' | 'manyToMany' = 'belongsTo' | 'manyToMany',
> {
  readonly kind: Kind;
  readonly id: string;
  readonly to: To;
  readonly reverseName: ReverseName;
  readonly storedReverseName?: string;
}

/** A relation to a table that the schema doesn't have. It is kept in the schema but can't be read. */
interface MissingTableField {
  readonly kind: 'missingTable';
  readonly id: string;
  readonly tableId: string;
}

export type Field = ScalarField | RelationField | MissingTableField;

export interface Table<Fields = Readonly<Record<string, Field>>> {
  readonly id: string;
  readonly fields: Fields;
}

export const table = <Fields>(id: string, fields: Fields): Table<Fields> => ({ id, fields });

const scalar =
  <K extends ScalarType>(kind: K) =>
  (id: string, storedName?: string): ScalarField<K> =>
    storedName ? { kind, id, storedName } : { kind, id };

export const text = scalar('text');
export const number = scalar('number');
export const boolean = scalar('boolean');
export const date = scalar('date');
export const dateOnly = scalar('dateOnly');
export const image = scalar('image');
export const password = scalar('password');
export const file = scalar('file');
export const location = scalar('location');

const relation =
  <Kind extends 'belongsTo' | 'manyToMany'>(kind: Kind) =>
  <To extends string, ReverseName extends string>(
    to: To,
    id: string,
    reverseName: ReverseName,
    storedReverseName?: string,
  ): RelationField<To, ReverseName, Kind> =>
    storedReverseName ? { kind, id, to, reverseName, storedReverseName } : { kind, id, to, reverseName };

export const belongsTo = relation('belongsTo');
export const manyToMany = relation('manyToMany');

export const manyToMissingTable = (id: string, tableId: string): MissingTableField => ({
  kind: 'missingTable',
  id,
  tableId,
});
