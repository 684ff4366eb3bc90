import type { FieldAssignment } from '../../../definition/action';
import type { DataSource, ListOptions } from '../../../definition/binding';
import type { RecordId } from '../../../definition/record';
import { searchForSource } from '../../bindings/findSources';
import { hasArrived } from '../../bindings/presence';
import { isRecord, type PlainRecord } from '../../pure/recordPaths';
import type { Reply } from '../../pure/reply';
import * as records from '../../services/records';
import { getItemById } from '../../store/data';
import { done, failed, idle, type Effect, type EffectCall, type Undo } from '../effect';
import type { RecordRef } from '../getRecordRef';
import { createRequestObject, getTimedFields } from '../requestBody';

/** Changes the relations among the fields first, then writes the others, even when there are none. */
export const updateObject: Effect<'updateObject'> = async call => {
  const { options, record } = call;
  if (!record) return idle;
  const relations = options.fields.filter(isRelationChange);
  const undo: Undo[] = [];
  for (const step of [...relations.flatMap(field => relate(field, record, call)), write(record, call)]) {
    const reply = await step.take();
    if (!reply.ok) return { ...failed(reply.failure), undo };
    undo.push(step.takeBack);
  }
  return { ...done, undo };
};

interface Step {
  readonly take: () => Promise<Reply>;
  readonly takeBack: Undo;
}

interface RelationChange extends FieldAssignment {
  readonly source: DataSource & { readonly options: Required<Pick<ListOptions, 'operation'>> };
}

const isRelationChange = (field: FieldAssignment): field is RelationChange => {
  const { source } = field;
  return isRecord(source) && isRecord(source.options) && source.options.operation !== undefined;
};

/** A visitor has no record to link. */
function relate(
  { fieldId, source }: RelationChange,
  record: RecordRef,
  { options, values, context, dispatch, allOrNothing }: EffectCall<'updateObject'>,
): readonly Step[] {
  const object2Id = values.fields?.[fieldId] as RecordId | null;
  if (object2Id === null) return [];
  const association = {
    baseURL: context.getBaseURL(),
    datasourceId: source.datasourceId,
    table1Id: record.tableId,
    object1Id: record.objectId,
    table2Id: source.tableId,
    object2Id,
    fieldId,
  };
  const { createAssociation: join, deleteAssociation: part } = records;
  const [change, changeBack] = source.options.operation === 'createAssociation' ? [join, part] : [part, join];
  // What is counted together with the relation must not be counted for one that was there before.
  const mustChange = allOrNothing && options.fields.some(isWorkedOut);
  return [
    {
      take: () => dispatch({ ...change({ ...association, mustChange }), insist: allOrNothing }),
      takeBack: () => dispatch({ ...changeBack(association), insist: allOrNothing }),
    },
  ];
}

function write(record: RecordRef, call: EffectCall<'updateObject'>): Step {
  const { options, values, condition, context, state, dispatch, allOrNothing: insist } = call;
  const { previous } = values;
  const timed = getTimedFields(options.fields);
  const object = createRequestObject(getWrittenFields(options.fields, values.fields));
  const before = getItemById(state, record.tableId, record.objectId);
  const confirmFirst = options.confirmFirst === true || options.fields.some(isWorkedOut);
  const send = (update: Pick<records.Update, 'object' | 'previous' | 'condition' | 'timed'>) =>
    dispatch(
      records.updateObject(context.getBaseURL(), { ...record, confirmFirst, insist, ...update }, context),
    );
  return {
    // What shows at once may be sent much later, when the condition means nothing any more.
    take: () => send({ object, previous, timed, ...((confirmFirst || insist) && { condition }) }),
    takeBack: async () => {
      const written = Object.keys(object);
      if (!hasArrived(before) || !written.length) return;
      const reached = previous && (pick(object, Object.keys(previous)) as typeof previous);
      await send({ object: { ...pick(before, written), ...previous }, previous: reached });
    },
  };
}

const pick = (record: PlainRecord, fieldIds: readonly string[]): PlainRecord =>
  Object.fromEntries(fieldIds.map(fieldId => [fieldId, record[fieldId] ?? null]));

function getWrittenFields(assignments: readonly FieldAssignment[], values: PlainRecord = {}): PlainRecord {
  const written = { ...values };
  for (const assignment of assignments) {
    const { fieldId, size } = assignment;
    const value = written[fieldId];
    if (isRelationChange(assignment)) delete written[fieldId];
    else if (size && isRecord(value)) written[fieldId] = { ...value, size };
  }
  return written;
}

/** "points + 1": sent twice, it would count twice. */
const isWorkedOut = ({ source }: FieldAssignment) =>
  isRecord(source) && 'parsedFormula' in source && searchForSource(source.parsedFormula, 'data');
