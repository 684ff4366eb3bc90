import * as records from '../../services/records';
import { idle, outcomeOf, type Effect } from '../effect';

export const deleteObject: Effect<'deleteObject'> = async ({ record, context, dispatch, allOrNothing }) => {
  if (!record) return idle;
  const deletion = { ...record, insist: allOrNothing };
  return outcomeOf(await dispatch(records.deleteObject(context.getBaseURL(), deletion, context)));
};
