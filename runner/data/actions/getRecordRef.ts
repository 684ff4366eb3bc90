import type { ActionItem } from '../../definition/action';
import type { RecordId } from '../../definition/record';

/** The record that an action changes. */
export interface RecordRef {
  readonly datasourceId: string;
  readonly tableId: string;
  readonly objectId: RecordId;
}

/** Null: there is no such record, as for a visitor. Undefined: the action should name one and doesn't. */
export function getRecordRef(
  { actionType, options }: ActionItem,
  { bindingId }: { readonly bindingId?: RecordId | null },
): RecordRef | null | undefined {
  if (actionType !== 'updateObject' && actionType !== 'deleteObject') return null;
  if ('objectId' in options && options.objectId !== undefined) {
    const { datasourceId = '', tableId = '', objectId } = options;
    return { datasourceId, tableId, objectId };
  }
  if (!options.bindingId) return undefined;
  const { datasourceId, tableId } = options.bindingId;
  return bindingId == null ? null : { datasourceId, tableId, objectId: bindingId };
}
