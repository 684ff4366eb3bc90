import { escapeLiteral } from 'pg';
import sql, { raw, type Sql } from 'sql-template-tag';
import type { Query } from '../../storage/database';
import { readCatalog, type Catalog } from './catalog';
import { wantedIndexes } from './indexes';
import { getTableName, named } from './names';
import { wantedJoins, wantedTables, type WantedColumn, type WantedTable } from './wantedTables';

/**
 * What makes the salon's tables, or extends those that are there: a renamed field keeps its values, and nothing is
 * ever dropped. The comment on a table or column holds its id.
 */
export const findMissingTables = async (query: Query): Promise<Sql[]> => [
  ...getMissing(await readCatalog(query)),
];

function* getMissing(catalog: Catalog): Iterable<Sql> {
  // The ids below belong to what a salon begins with; a demo's data keeps them through every reset.
  if (!catalog.tables.size) yield sql`create sequence if not exists record_ids start 1001`;
  const tables = new Map([
    ...wantedTables.map(({ tableId, name }) => [tableId, name] as const),
    ...wantedJoins.map(({ fieldId, name }) => [fieldId, name] as const),
  ]);
  for (const [from, to] of getRenames(catalog.tables, tables)) {
    yield sql`alter table ${named(from)} rename to ${named(to)}`;
  }
  for (const table of wantedTables) if (!catalog.tables.has(table.tableId)) yield* createTable(table);
  for (const table of wantedTables) yield* extendTable(table, catalog);
  for (const { fieldId, name, from, to } of wantedJoins) {
    if (catalog.tables.has(fieldId)) continue;
    yield sql`create table ${named(name)} (
      from_id integer not null references ${named(getTableName(from))} on delete cascade deferrable,
      to_id integer not null constraint ${named(fieldId)}
        references ${named(getTableName(to))} on delete cascade deferrable,
      position integer generated always as identity,
      primary key (from_id, to_id))`;
    yield comment('table', named(name), fieldId);
  }
  for (const { name, table, on, isUnique } of wantedIndexes) {
    if (catalog.indexes.has(name)) continue;
    yield sql`create ${raw(isUnique ? 'unique' : '')} index ${named(name)} on ${named(table)} (${on})`;
  }
}

function* createTable({ tableId, name }: WantedTable): Iterable<Sql> {
  yield sql`create table ${named(name)} (
    id integer primary key default nextval('record_ids'),
    created_at timestamp(3) with time zone not null default now(),
    updated_at timestamp(3) with time zone not null default now(),
    made_by text unique)`;
  yield comment('table', named(name), tableId);
  yield comment('column', named(name, 'made_by'), 'made_by');
}

function* extendTable({ tableId, name: tableName, columns }: WantedTable, catalog: Catalog): Iterable<Sql> {
  const found = catalog.columns(catalog.tables.get(tableId) ?? '');
  const foundNames = new Map([...found].map(([fieldId, { name }]) => [fieldId, name]));
  const table = named(tableName);
  for (const [from, to] of getRenames(
    foundNames,
    new Map(columns.map(({ fieldId, name }) => [fieldId, name])),
  )) {
    yield sql`alter table ${table} rename column ${named(from)} to ${named(to)}`;
  }
  for (const column of columns) {
    const { fieldId, name, type } = column;
    const before = found.get(fieldId);
    if (!before) {
      yield sql`alter table ${table} add column if not exists ${named(name)} ${raw(type)} ${reference(column)}`;
      yield comment('column', named(tableName, name), fieldId);
    } else if (before.type !== type) {
      yield sql`alter table ${table} alter column ${named(name)} type ${raw(type)}
        using ${named(name)}::text::${raw(type)}`;
    }
  }
}

const reference = ({ fieldId, to }: WantedColumn): Sql =>
  to
    ? sql`constraint ${named(fieldId)} references ${named(getTableName(to))} on delete set null deferrable`
    : sql``;

const comment = (kind: 'table' | 'column', name: Sql, text: string): Sql =>
  sql`comment on ${raw(kind)} ${name} is ${raw(escapeLiteral(text))}`;

/** By way of their ids, since two may have changed names, and a former one may still bear a name that is wanted. */
function* getRenames(
  found: ReadonlyMap<string, string>,
  wanted: ReadonlyMap<string, string>,
): Iterable<readonly [from: string, to: string]> {
  const names = new Set(wanted.values());
  const misnamed = [...found].filter(([id, name]) =>
    wanted.has(id) ? wanted.get(id) !== name : names.has(name),
  );
  for (const [id, name] of misnamed) yield [name, id];
  for (const [id] of misnamed) if (wanted.has(id)) yield [id, wanted.get(id)!];
}
