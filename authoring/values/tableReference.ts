import type { DataSource, Selector } from '../../runner/definition/binding';
import type { Tables } from '../schema/datasource';

/** The table `T` of the schema `S`. */
export interface TableReference<S extends Tables, T extends keyof S> {
  readonly datasourceId: string;
  readonly tables: S;
  readonly name: T;
}

export const tableIdOf = <S extends Tables>({ tables, name }: TableReference<S, keyof S>): string =>
  tables[name]!.id;

/** The one record of a table that the selector finds. */
export const pick = <S extends Tables>(
  table: TableReference<S, keyof S>,
  selector: Selector,
): DataSource => ({
  type: 'data',
  dataType: 'object',
  datasourceId: table.datasourceId,
  tableId: tableIdOf(table),
  selector,
});

/** Finds the record of a list's row. */
export const inRowOf = (listId: string): Selector => ({ type: 'LIST_ITEM_SELECTOR', listObjectId: listId });
