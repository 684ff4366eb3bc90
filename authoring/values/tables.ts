import type { Tables } from '../schema/datasource';
import { type RecordOf, recordOf, Records } from './records';
import { pick, tableIdOf, type TableReference } from './tableReference';

/** A reference to each table, for the screens to read and write. */
export const tableReferences = <S extends Tables>(
  datasourceId: string,
  tables: S,
): { readonly [T in keyof S]: TableReference<S, T> } =>
  Object.fromEntries(Object.keys(tables).map(name => [name, { datasourceId, tables, name }])) as unknown as {
    readonly [T in keyof S]: TableReference<S, T>;
  };

export const all = <S extends Tables, T extends keyof S>(table: TableReference<S, T>): Records<S, T> =>
  new Records(table, {
    from: () => ({
      type: 'data',
      dataType: 'list',
      datasourceId: table.datasourceId,
      tableId: tableIdOf(table),
    }),
    filters: [],
    options: {},
  });

/** A list of the one record that `where` picks. It shows nothing until all that is compared is there. */
export const one = <S extends Tables, T extends keyof S>(table: TableReference<S, T>): Records<S, T> => {
  const records = all(table);
  return new Records(table, { ...records.query, limit: 1, waitsForChoice: true });
};

/** The signed-in member. */
export const currentUser = <S extends Tables, T extends keyof S>(
  users: TableReference<S, T>,
): RecordOf<S, T> => recordOf(users, () => pick(users, { type: 'CURRENT_USER_SELECTOR' }));

/** The record with which this screen was opened. */
export const routeRecord = <S extends Tables, T extends keyof S>(
  table: TableReference<S, T>,
): RecordOf<S, T> => recordOf(table, () => pick(table, { type: 'ROUTE_PARAM_SELECTOR' }));

/** The record that an earlier action of the same list of actions has created. */
export const created = <S extends Tables, T extends keyof S>(table: TableReference<S, T>): RecordOf<S, T> =>
  recordOf(table, () => pick(table, { type: 'CREATED_OBJECT' }));
