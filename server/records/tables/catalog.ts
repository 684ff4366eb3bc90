import sql from 'sql-template-tag';
import type { Query } from '../../storage/database';

/** What the database holds. Comments tell of which table or field something is, whatever its name. */
export interface Catalog {
  /** The names of tables by their ids; those of many-to-many fields by the fields' ids. */
  readonly tables: ReadonlyMap<string, string>;
  /** The columns of a table by the ids of their fields. */
  readonly columns: (
    tableName: string,
  ) => ReadonlyMap<string, { readonly name: string; readonly type: string }>;
  readonly indexes: ReadonlySet<string>;
}

interface Column {
  readonly table: string;
  readonly tableId: string;
  readonly fieldId: string | null;
  readonly name: string;
  readonly type: string;
}

export async function readCatalog(query: Query): Promise<Catalog> {
  const columns = await query<Column>(sql`
    select relname "table", obj_description(pg_class.oid, 'pg_class') "tableId", attname "name",
      col_description(pg_class.oid, attnum) "fieldId", format_type(atttypid, atttypmod) "type"
    from pg_class join pg_attribute on attrelid = pg_class.oid
    where relnamespace = current_schema()::regnamespace and relkind = 'r' and attnum > 0 and not attisdropped
      and obj_description(pg_class.oid, 'pg_class') is not null`);
  const indexes = await query<{ name: string }>(
    sql`select indexname "name" from pg_indexes where schemaname = current_schema()`,
  );
  return {
    tables: new Map(columns.map(({ tableId, table }) => [tableId, table])),
    columns: tableName =>
      new Map(
        columns.flatMap(({ table, fieldId, name, type }) =>
          table === tableName && fieldId ? [[fieldId, { name, type }]] : [],
        ),
      ),
    indexes: new Set(indexes.map(({ name }) => name)),
  };
}
