import { deleteObject } from '../../services/records';
import { idle, outcomeOf, skipped, type Effect } from '../effect';

export const deleteRecord: Effect<'deleteObject'> = async ({ options, values, context, dispatch }) => {
  if (!options.bindingId) return skipped;
  const { datasourceId, tableId } = options.bindingId;
  const { bindingId: objectId } = values;
  if (objectId == null) return idle;
  const record = { datasourceId, tableId, objectId };
  return outcomeOf(await dispatch(deleteObject(context.getBaseURL(), record, context)));
};
