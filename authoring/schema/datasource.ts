import type {
  DatabaseDatasource,
  FieldSchema,
  RelationFieldType,
  ScalarType,
  TableSchema,
} from '../../runner/definition/schema';
import { lazyRecord } from '../../runner/definition/lazyRecord';
import type { Field, RelationField, Table } from './fields';

export type Tables = Readonly<Record<string, Table>>;

/** The tables as the runner and the server read them: fields by their ids, both sides of every relation. */
export function toDatasource(id: string, tables: Tables, authTable: string): DatabaseDatasource {
  const names = new Map(Object.entries(tables).map(([name, table]) => [table.id, name]));
  return {
    type: 'mavet-backend',
    auth: { table: tableNamed(tables, authTable).id },
    tables: lazyRecord(names.keys(), tableId => toTableSchema(names.get(tableId)!, tables, id)),
  };
}

const toTableSchema = (name: string, tables: Tables, datasourceId: string): TableSchema => ({
  name,
  fields: Object.fromEntries([
    ...Object.entries(tableNamed(tables, name).fields).map(([fieldName, field]): [string, FieldSchema] => [
      field.id,
      {
        name: ('storedName' in field && field.storedName) || fieldName,
        type: toFieldType(field, tables, datasourceId),
      },
    ]),
    ...relationsTo(tables, name).map(({ from, field }): [string, FieldSchema] => [
      field.id,
      {
        name: field.storedReverseName ?? field.reverseName,
        type: {
          type: field.kind === 'belongsTo' ? 'hasMany' : 'manyToManyReverse',
          tableId: tableNamed(tables, from).id,
          datasourceId,
        },
      },
    ]),
  ]),
});

/** The type of a field on the side that declares it. */
export function toFieldType(
  field: Field,
  tables: Tables,
  datasourceId: string,
): ScalarType | RelationFieldType {
  if (field.kind === 'missingTable') return { type: 'manyToMany', tableId: field.tableId, datasourceId };
  if ('to' in field) return { type: field.kind, tableId: tableNamed(tables, field.to).id, datasourceId };
  return field.kind;
}

/** Every relation field that leads to the table, with the table it belongs to. */
export function relationsTo(tables: Tables, target: string) {
  return Object.entries(tables).flatMap(([from, { fields }]) =>
    Object.values(fields).flatMap((field): { from: string; field: RelationField }[] =>
      'to' in field && field.to === target ? [{ from, field }] : [],
    ),
  );
}

function tableNamed(tables: Tables, name: string): Table {
  const found = tables[name];
  if (!found) throw new Error(`The schema has no table "${name}".`);
  return found;
}
