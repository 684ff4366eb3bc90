import * as records from '../../services/records';
import { failed, type Effect } from '../effect';
import { createRequestObject, getTimedFields } from '../requestBody';

export const createObject: Effect<'createObject'> = async call => {
  const { options, values, context, dispatch, allOrNothing } = call;
  const { datasourceId, tableId, fields } = options;
  const creation = {
    datasourceId,
    tableId,
    object: createRequestObject(values.fields),
    timed: getTimedFields(fields),
    insist: allOrNothing,
  };
  const baseURL = context.getBaseURL();
  const reply = await dispatch(records.createObject(baseURL, creation, context));
  if (!reply.ok) return failed(reply.failure);
  const objectId = reply.data.id;
  const remove = () => dispatch(records.deleteObject(baseURL, { datasourceId, tableId, objectId }, context));
  return { ended: 'done', created: { [`${datasourceId}.${tableId}`]: objectId }, undo: [remove] };
};
