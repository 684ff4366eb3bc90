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
import { createRequestObject } from '../requestBody';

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
  { values, context, dispatch, allOrNothing }: EffectCall<'updateObject'>,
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
  const join = () => dispatch({ ...records.createAssociation(association), insist: allOrNothing });
  const part = () => dispatch({ ...records.deleteAssociation(association), insist: allOrNothing });
  const joins = source.options.operation === 'createAssociation';
  return [joins ? { take: join, takeBack: part } : { take: part, takeBack: join }];
}

function write(record: RecordRef, call: EffectCall<'updateObject'>): Step {
  const { options, values, context, state, dispatch, allOrNothing: insist } = call;
  const object = createRequestObject(getWrittenFields(options.fields, values.fields));
  const before = getItemById(state, record.tableId, record.objectId);
  const send = (written: PlainRecord, confirmFirst: boolean) => {
    const update = { ...record, object: written, confirmFirst, insist };
    return dispatch(records.updateObject(context.getBaseURL(), update, context));
  };
  return {
    take: () => send(object, options.confirmFirst === true || options.fields.some(isWorkedOut)),
    takeBack: async () => {
      const written = Object.keys(object);
      if (hasArrived(before) && written.length > 0) await send(pick(before, written), false);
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
