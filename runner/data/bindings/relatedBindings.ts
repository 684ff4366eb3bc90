import type { AppDefinition } from '../../definition/app';
import type { FieldSchema, RelationFieldType } from '../../definition/schema';
import { isRecord } from '../pure/recordPaths';
import { getItemById } from '../store/data';
import type { StoreState } from '../store/state';
import { isEmpty } from './conditions';
import type { RecordIdMap } from './context';

/** The created records with the records that they belong to, for the screen that opens next. */
export function addRelatedBindings(
  created: RecordIdMap,
  state: StoreState,
  { datasources }: AppDefinition,
): RecordIdMap {
  const parents: Record<string, RecordIdMap[string]> = {};
  for (const [key, id] of Object.entries(created)) {
    const [datasourceId = '', tableId = ''] = key.split('.');
    const record = getItemById(state, tableId, id);
    const fields = datasources[datasourceId]?.tables?.[tableId]?.fields ?? {};
    for (const [fieldId, { type }] of Object.entries(fields)) {
      if (!isBelongsTo(type)) continue;
      const parent = record?.[fieldId];
      const parentId = isRecord(parent) ? parent.id : parent;
      if (!isEmpty(parentId)) parents[`${datasourceId}.${type.tableId}`] ??= parentId as RecordIdMap[string];
    }
  }
  return { ...parents, ...created };
}

const isBelongsTo = (type: FieldSchema['type']): type is RelationFieldType =>
  typeof type === 'object' && type.type === 'belongsTo';
