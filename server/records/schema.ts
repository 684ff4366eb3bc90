import { datasourceId, datasources, tables } from '../../app/schema';
import type { FieldSchema, RelationFieldType, TableSchema } from '../../runner/definition/schema';

export type TableName = keyof typeof tables;

export const schema: Readonly<Record<string, TableSchema>> = datasources[datasourceId]?.tables ?? {};

export const tableNames = new Map(
  (Object.keys(tables) as TableName[]).map(name => [tables[name].id as string, name]),
);

/** Both sides of a relation have a field of this type; the second and the last are the far sides. */
export const isRelation = (type: FieldSchema['type'] | undefined): type is RelationFieldType =>
  typeof type === 'object';

export const getRelation = (tableId: string, fieldId: string): RelationFieldType | undefined => {
  const type = schema[tableId]?.fields[fieldId]?.type;
  return isRelation(type) ? type : undefined;
};

/** Whether the relation is stored with the records of the other table. */
export const isFarSide = ({ type }: RelationFieldType) => type === 'hasMany' || type === 'manyToManyReverse';
