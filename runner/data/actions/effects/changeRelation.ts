import { createAssociation, deleteAssociation } from '../../services/records';
import { outcomeOf, skipped, type Effect } from '../effect';
import { getTargetId } from '../getTargetId';

const changeRelation =
  (change: typeof createAssociation): Effect<'createAssociation' | 'deleteAssociation'> =>
  async call => {
    const { object1, object2, fieldId, objectId } = call.options;
    if (!object1 || !object2 || !fieldId || object1.datasourceId !== object2.datasourceId) return skipped;
    const object1Id = getTargetId(call.values.object1, object1, call) ?? objectId;
    const object2Id = getTargetId(call.values.object2, object2, call);
    if (object1Id === undefined || object2Id === undefined) return skipped;
    const association = {
      baseURL: call.context.getBaseURL(),
      datasourceId: object1.datasourceId,
      table1Id: object1.tableId,
      object1Id,
      table2Id: object2.tableId,
      object2Id,
      fieldId,
    };
    return outcomeOf(await call.dispatch(change(association)));
  };

export const addRelation = changeRelation(createAssociation);
export const removeRelation = changeRelation(deleteAssociation);
