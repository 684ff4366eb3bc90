import sql, { type Sql } from 'sql-template-tag';
import { tables } from '../../../app/schema';
import { toAccountKey } from '../../sessions/accountKey';
import type { TableName } from '../schema';
import { getColumnName, named } from './names';
import { wantedJoins, wantedTables } from './wantedTables';

interface Index {
  /** Bears the id of a field, which keeps its name through all renaming. */
  readonly name: string;
  readonly table: string;
  readonly on: Sql;
  readonly isUnique?: true;
}

/** What the app's lists sort by, in tables that may grow long. */
const sortings: { readonly [Name in TableName]?: readonly string[] } = {
  お知らせ: ['created_at'],
  クーポン: [tables.クーポン.fields.消費ポイント.id, tables.クーポン.fields.初回DL.id],
  メニュー: [tables.メニュー.fields.表示順.id],
};

const sorted = Object.entries(sortings).flatMap(([table, fieldIds]) =>
  fieldIds.flatMap((fieldId): Index[] => {
    const value = named(getColumnName(tables[table as TableName].id, fieldId));
    return [
      { name: `${fieldId} upwards`, table, on: sql`${value}, id` },
      { name: `${fieldId} downwards`, table, on: sql`${value} desc nulls last, id` },
    ];
  }),
);

/** The ways back from the records to which others lead. */
const relations = [
  ...wantedTables.flatMap(({ name: table, columns }) =>
    columns.flatMap(({ fieldId, name, to }): Index[] =>
      to ? [{ name: fieldId, table, on: named(name) }] : [],
    ),
  ),
  ...wantedJoins.map(({ fieldId, name }): Index => ({ name: fieldId, table: name, on: sql`to_id` })),
];

/** Nobody can log in with what is another's. */
const accounts = (['Email', 'Username'] as const).map((name): Index => ({
  name: tables.Users.fields[name].id,
  table: 'Users',
  on: toAccountKey(named(name)),
  isUnique: true,
}));

export const wantedIndexes: readonly Index[] = [...sorted, ...relations, ...accounts];
