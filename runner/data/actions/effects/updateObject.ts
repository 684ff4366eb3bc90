import type { FieldAssignment } from '../../../definition/action';
import type { DataSource, ListOptions } from '../../../definition/binding';
import type { RecordId } from '../../../definition/record';
import { searchForSource } from '../../bindings/findSources';
import { isRecord, type PlainRecord } from '../../pure/recordPaths';
import * as records from '../../services/records';
import { failed, idle, outcomeOf, type Effect } from '../effect';
import { createRequestObject } from '../requestBody';

/** Changes the relations among the fields first, then writes the others, even when there are none. */
export const updateObject: Effect<'updateObject'> = async call => {
  const { options, values, record, context, dispatch } = call;
  if (!record) return idle;
  const baseURL = context.getBaseURL();

  for (const { fieldId, source } of options.fields.filter(isRelationChange)) {
    const object2Id = values.fields?.[fieldId] as RecordId | null;
    // A visitor has no record to link.
    if (object2Id === null) continue;
    const { createAssociation, deleteAssociation } = records;
    const change = { createAssociation, deleteAssociation }[source.options.operation];
    const reply = await dispatch(
      change({
        baseURL,
        datasourceId: source.datasourceId,
        table1Id: record.tableId,
        object1Id: record.objectId,
        table2Id: source.tableId,
        object2Id,
        fieldId,
      }),
    );
    if (!reply.ok) return failed(reply.failure);
  }

  const object = createRequestObject(getWrittenFields(options.fields, values.fields));
  const confirmFirst = options.confirmFirst === true || options.fields.some(isWorkedOut);
  const update = { ...record, object, confirmFirst };
  return outcomeOf(await dispatch(records.updateObject(baseURL, update, context)));
};

interface RelationChange extends FieldAssignment {
  readonly source: DataSource & { readonly options: Required<Pick<ListOptions, 'operation'>> };
}

const isRelationChange = (field: FieldAssignment): field is RelationChange => {
  const { source } = field;
  return isRecord(source) && isRecord(source.options) && source.options.operation !== undefined;
};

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
