import type { Binding } from '../../runner/definition/binding';
import type { Tables } from '../schema/datasource';
import type { Records } from '../values/records';
import type { Scope } from '../values/scope';

/** The fields of a table that hold texts and can name its records. */
export type TextFieldOf<S extends Tables, T extends keyof S> = {
  [F in keyof S[T]['fields']]: S[T]['fields'][F] extends { readonly kind: 'text' } ? F : never;
}[keyof S[T]['fields']];

/** The records to choose from, each shown by the named field. */
export function writeChoices<S extends Tables, T extends keyof S>(
  { table, query, read }: Records<S, T>,
  shows: TextFieldOf<S, T>,
  scope: Scope,
): Binding {
  const labelField = table.tables[table.name]!.fields[shows as string]!.id;
  return scope.bind(read, { options: { ...query.options, labelField } });
}
