import type { ScalarType } from '../../runner/definition/schema';

/** A field of a table; `storedName` is set where the table holds the field's name twice. */
export interface ScalarField<K extends ScalarType = ScalarType> {
  readonly kind: K;
  readonly id: string;
  readonly storedName?: string;
}

/** A field that leads to another table, which gets the other side of it under the name `back`. */
export interface RelationField<
  To extends string = string,
  Back extends string = string,
  Kind extends 'belongsTo' | 'manyToMany' = 'belongsTo' | 'manyToMany',
> {
  readonly kind: Kind;
  readonly id: string;
  readonly to: To;
  readonly back: Back;
  readonly storedBackName?: string;
}

/** A relation to a table that the schema doesn't hold: it stays in the schema and can't be read. */
interface LooseField {
  readonly kind: 'loose';
  readonly id: string;
  readonly tableId: string;
}

export type Field = ScalarField | RelationField | LooseField;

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

const relation =
  <Kind extends 'belongsTo' | 'manyToMany'>(kind: Kind) =>
  <To extends string, Back extends string>(
    to: To,
    id: string,
    back: Back,
    storedBackName?: string,
  ): RelationField<To, Back, Kind> =>
    storedBackName ? { kind, id, to, back, storedBackName } : { kind, id, to, back };

export const belongsTo = relation('belongsTo');
export const manyToMany = relation('manyToMany');

export const manyToMissingTable = (id: string, tableId: string): LooseField => ({
  kind: 'loose',
  id,
  tableId,
});
