import { datasourceId, datasources, tables } from '../../app/schema';
import type { FieldSchema, RelationFieldType } from '../../runner/definition/schema';

export type TableName = keyof typeof tables;

/** Maps, since the ids come from outside: a record would know some that nobody gave it. */
const fieldsByTable = new Map(
  Object.entries(datasources[datasourceId]?.tables ?? {}).map(([tableId, { fields }]) => [
    tableId,
    new Map(Object.entries(fields)),
  ]),
);

export const isTable = (tableId: string) => fieldsByTable.has(tableId);

export const getFields = (tableId: string): Iterable<readonly [id: string, FieldSchema]> =>
  fieldsByTable.get(tableId) ?? [];

export const getField = (tableId: string, fieldId: string): FieldSchema | undefined =>
  fieldsByTable.get(tableId)?.get(fieldId);

export const tableNames = new Map(
  (Object.keys(tables) as TableName[]).map(name => [tables[name].id as string, name]),
);

/** Both sides of a relation have a field of such a type. */
export const isRelation = (type: FieldSchema['type'] | undefined): type is RelationFieldType =>
  typeof type === 'object';

export const getRelation = (tableId: string, fieldId: string): RelationFieldType | undefined => {
  const type = getField(tableId, fieldId)?.type;
  return isRelation(type) ? type : undefined;
};

/** Whether the relation is stored with the records of the other table. */
export const isFarSide = ({ type }: RelationFieldType) => type === 'hasMany' || type === 'manyToManyReverse';
