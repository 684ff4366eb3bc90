import { datasourceId, datasources, tables } from '../../app/schema';
import type { FieldSchema, RelationFieldType } from '../../runner/definition/schema';

export type TableName = keyof typeof tables;

/** Maps, since the ids come from outside: a record would know some that nobody gave it. */
export const tableNames = new Map(
  (Object.keys(tables) as TableName[]).map(name => [tables[name].id as string, name]),
);

/** Both sides of a relation have a field of such a type. */
export const isRelation = (type: FieldSchema['type'] | undefined): type is RelationFieldType =>
  typeof type === 'object';

/** The salon's schema names one table that it doesn't have. Nothing can lead there. */
const leadsSomewhere = ({ type }: FieldSchema) => !isRelation(type) || tableNames.has(type.tableId);

const fieldsByTable = new Map(
  Object.entries(datasources[datasourceId]?.tables ?? {}).map(([tableId, { fields }]) => [
    tableId,
    new Map(Object.entries(fields).filter(([, field]) => leadsSomewhere(field))),
  ]),
);

export const isTable = (tableId: string) => fieldsByTable.has(tableId);

export const getFields = (tableId: string): Iterable<readonly [id: string, FieldSchema]> =>
  fieldsByTable.get(tableId) ?? [];

export const getField = (tableId: string, fieldId: string): FieldSchema | undefined =>
  fieldsByTable.get(tableId)?.get(fieldId);

export const getRelation = (tableId: string, fieldId: string): RelationFieldType | undefined => {
  const type = getField(tableId, fieldId)?.type;
  return isRelation(type) ? type : undefined;
};
