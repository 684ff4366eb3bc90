import { deleteObject } from '../../services/records';
import { idle, outcomeOf, skipped, type Effect } from '../effect';
import { getTargetId } from '../getTargetId';

export const deleteRecord: Effect<'deleteObject'> = async call => {
  const { bindingId } = call.options;
  if (!bindingId) return skipped;
  const objectId = getTargetId(call.values.bindingId, bindingId, call);
  if (objectId === undefined) return idle;
  const { datasourceId, tableId } = bindingId;
  const baseURL = call.context.getBaseURL();
  return outcomeOf(await call.dispatch(deleteObject(baseURL, { datasourceId, tableId, objectId })));
};
