import type {
  DatabaseDatasource,
  FieldSchema,
  RelationFieldType,
  TableSchema,
} from '../../runner/definition/schema';
import type { Field, RelationField, Table } from './fields';

export type Tables = Readonly<Record<string, Table>>;

/** The stored form of the tables: both sides of every relation, fields by their ids. */
export function toDatasource(datasourceId: string, tables: Tables, authTable: string): DatabaseDatasource {
  const tableNamed = (name: string): Table => {
    const found = tables[name];
    if (!found) throw new Error(`The schema has no table "${name}".`);
    return found;
  };
  const leadsTo = (type: RelationFieldType['type'], table: string): RelationFieldType => ({
    type,
    tableId: tableNamed(table).id,
    datasourceId,
  });

  const ownSide = (name: string, field: Field): FieldSchema => {
    if (field.kind === 'loose') {
      return { name, type: { type: 'manyToMany', tableId: field.tableId, datasourceId } };
    }
    if ('to' in field) return { name, type: leadsTo(field.kind, field.to) };
    return { name: field.storedName ?? name, type: field.kind };
  };
  const otherSide = (from: string, field: RelationField): FieldSchema => ({
    name: field.storedBackName ?? field.back,
    type: leadsTo(field.kind === 'belongsTo' ? 'hasMany' : 'manyToManyReverse', from),
  });

  const toTable = (name: string, { fields }: Table): TableSchema => ({
    name,
    fields: Object.fromEntries([
      ...Object.entries(fields).map(([fieldName, field]) => [field.id, ownSide(fieldName, field)]),
      ...relationsTo(tables, name).map(({ from, field }) => [field.id, otherSide(from, field)]),
    ]),
  });

  return {
    type: 'mavet-backend',
    auth: { table: tableNamed(authTable).id },
    tables: Object.fromEntries(
      Object.entries(tables).map(([name, table]) => [table.id, toTable(name, table)]),
    ),
  };
}

/** Every relation field that leads to the table, with the table that it stands in. */
export function relationsTo(tables: Tables, target: string) {
  return Object.entries(tables).flatMap(([from, { fields }]) =>
    Object.values(fields).flatMap(field => ('to' in field && field.to === target ? [{ from, field }] : [])),
  );
}
