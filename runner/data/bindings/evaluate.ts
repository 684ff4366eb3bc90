/*
 * Works out the value of anything that may stand in an attribute, for one store state and context,
 * without changing either. The exported functions pack their arguments into an Evaluation, which
 * is handed down through every nested source. From there show adds the display format to what read
 * returns, and read sends templates, formulas and bindings their separate ways. A binding on a
 * fetched list takes its records from the store by its id; other sources are resolved by recursion
 * from the innermost link outwards. Undefined means missing or not yet loaded, and callers rely on
 * its being distinct from an empty list.
 */
import type {
  AggregateSource,
  Binding,
  BindingSource,
  DateTimeSource,
  DeviceLocationSource,
  ExternalUserSource,
  FieldSource,
  ParamSource,
  TextTemplate,
  ValueSource,
} from '../../definition/binding';
import type { RecordId, StoredRecord } from '../../definition/record';
import { DAY, startOfDay, toStoredDateText, toStoredDayText } from '../pure/dates';
import { isRecord } from '../pure/recordPaths';
import { getPayload } from '../pure/tokenPayload';
import { getAuthToken } from '../store/auth';
import { awaitsRecords, getCollection, getIsCollectionAggregate, getItemById } from '../store/data';
import { getValue } from '../store/formInputs';
import { getCurrentLocation } from '../store/location';
import type { StoreState } from '../store/state';
import { getAggregateValue } from './aggregates';
import type { BindingEvalContext } from './context';
import { getNow, type Evaluation } from './evaluation';
import { getFieldValue } from './fields';
import { getFilteredCollection } from './filters';
import { formatValue } from './formats';
import { evaluateFormula } from './formulas';
import { getInputKey } from './inputKeys';
import { areLoading } from './presence';
import { readData, readRelatedCount, readRelation } from './records';
import { getFetchedList, isAggregate, isBinding } from './sources';

/**
 * The read function travels inside the result, so code that holds only the Evaluation can resolve
 * nested sources, and gets them unformatted.
 */
export const startEvaluation = (
  state: StoreState,
  context: BindingEvalContext,
  isAction = false,
): Evaluation => ({ state, context, isAction, read });

/** The value of whatever may stand in an attribute, as it is shown. */
export function evaluateBinding(
  state: StoreState,
  source: ValueSource | undefined,
  context: BindingEvalContext,
  isAction = false,
): unknown {
  return typeof source === 'object' ? show(source, startEvaluation(state, context, isAction)) : source;
}

/** The same without its display format, for comparing and computing. */
export function getBindingValue(
  state: StoreState,
  source: ValueSource | undefined,
  context: BindingEvalContext,
): unknown {
  // Calls read and not show, so a points binding gives 1200 rather than '1,200', and a list that
  // nothing will fill stays undefined. Parts within a text template are still formatted, since
  // joinParts shows them.
  return typeof source === 'object' ? read(source, startEvaluation(state, context)) : source;
}

/**
 * The value of an object's own binding; what a list shows was fetched under the object's id. Undefined
 * while it isn't loaded.
 */
export function getObjectBinding(
  state: StoreState,
  { id, dataBinding }: { readonly id: string; readonly dataBinding?: Binding | null | undefined },
  context: BindingEvalContext,
  isAction = false,
): unknown {
  // The id comes after the spread so that the object's id wins over the binding's own; readBinding
  // then looks up the list under it.
  return dataBinding ? show({ ...dataBinding, id }, startEvaluation(state, context, isAction)) : undefined;
}

function show(source: ValueSource | undefined, evaluation: Evaluation): unknown {
  const value = read(source, evaluation);
  // Only undefined counts as absent; null goes on to the format. This has to come before
  // formatting, which could otherwise hide that the value was undefined.
  if (value === undefined && isListBinding(source) && !areLoading(source, evaluation)) return none;
  const isShaped = typeof source === 'object' && source !== null && 'format' in source;
  return isShaped ? formatValue(value, source.format) : value;
}

/**
 * Judged by the outermost source: a sum over a list has the type number, so it stays undefined
 * instead of becoming an empty list.
 */
const isListBinding = (source: ValueSource | undefined): source is Binding =>
  isBinding(source) && source.source.dataType === 'list';

/** What a list shows that nothing will fill: the coupons of a visitor, say. */
const none: readonly StoredRecord[] = [];

function read(source: ValueSource | undefined, evaluation: Evaluation): unknown {
  if (typeof source !== 'object' || source === null) return source;
  // Templates are arrays without a type, so they must be handled before the switch.
  if (isTemplate(source)) return joinParts(source, evaluation);
  switch (source.type) {
    case 'binding':
      return readBinding(source, source.id, evaluation);
    case 'formula':
      return evaluateFormula(source, evaluation);
    case 'imageBinding':
    case 'fileBinding': {
      const isUploaded =
        'imageType' in source ? source.imageType === 'uploaded' : source.fileType === 'uploaded';
      // An uploaded file without a name falls back to the binding, as do files that aren't
      // uploaded.
      return isUploaded && source.filename1x ? source.filename1x : read(source.binding, evaluation);
    }
    default:
      return readSource(source, evaluation);
  }
}

const isTemplate = (source: ValueSource & object): source is TextTemplate => !('type' in source);

/** Missing parts leave no trace in the text. */
function joinParts(parts: TextTemplate, evaluation: Evaluation): string {
  let text = '';
  for (const part of parts) {
    // Uses show, so each part keeps its own format within the text: 1200 with commas joins as
    // '1,200'.
    const value = typeof part === 'string' ? part : show(part, evaluation);
    // Zero is kept, while null, booleans, records, NaN and infinities are dropped. As text starts
    // out as a string, numbers are appended and not added up.
    if (typeof value === 'string' || (typeof value === 'number' && Number.isFinite(value))) text += value;
  }
  return text;
}

function readBinding({ source }: Binding, id: string | undefined, evaluation: Evaluation): unknown {
  // Without a fetched list in the chain the binding needs no id, and its source is read directly.
  const list = getFetchedList(source);
  if (!list) return readSource(source, evaluation);
  if (id === undefined) return undefined;
  const { state } = evaluation;
  const params = evaluation.context.getParams();
  const collection = getCollection(state, id, params);
  if (!collection) return undefined;
  // The collection may hold ready numbers instead of records; these have no fields to test, so the
  // filter is skipped.
  const holdsNumbers = getIsCollectionAggregate(state, id, params);
  const records = holdsNumbers ? collection : getFilteredCollection(collection, list, evaluation);
  // That nothing fits among the records of an earlier choice doesn't say that there is nothing.
  if (!records?.length && awaitsRecords(state, id, params)) return undefined;
  // Compared by identity: the binding shows the list itself. Otherwise an aggregate or a field
  // lies on top of it, and a field is taken from the first record.
  if (source === list) return records;
  return isAggregate(source)
    ? getAggregateValue(records, source.type, source.fieldId, id)
    : readFieldOf(records, source as FieldSource);
}

function readSource(source: BindingSource, evaluation: Evaluation): unknown {
  const { state, context } = evaluation;
  switch (source.type) {
    case 'data':
      return readData(source, evaluation);
    case 'field':
    case 'apiField':
      return readFieldOf(readSource(source.source, evaluation), source);
    case 'belongsToRelation':
    case 'hasManyRelation':
    case 'manyToManyRelation':
      return readRelation(source, evaluation);
    case 'count':
      // A related count of 0 stands, because only null or undefined leads on to counting the
      // records themselves.
      return readRelatedCount(source.source, evaluation) ?? aggregate(source, evaluation);
    case 'sum':
    case 'min':
    case 'max':
    case 'minMax':
    case 'average':
      return aggregate(source, evaluation);
    case 'dateTime':
      return getDateSourceValue(source, getNow(evaluation));
    case 'input':
      return getValue(state, getInputKey(source, context));
    case 'param':
      return readParam(source, evaluation);
    case 'actionArgument':
      return context.getActionArguments?.(source.argumentIndex);
    case 'customAction':
      return context.getCustomActionOutput?.(source.customActionId, source.key);
    case 'deviceLocation':
      return readDeviceLocation(source, state);
    case 'autosave':
      // Tells whether the record is already linked, which is what a toggle over a relation shows.
      return isAmong(readSource(source.value, evaluation), readRelation(source.source, evaluation));
    case 'externalUsersId':
    case 'externalUsersToken':
      return readExternalUser(source, state);
    case 'apiEndpoint':
      // Its records are those fetched for a binding.
      return undefined;
  }
}

const aggregate = ({ type, fieldId, source }: AggregateSource, evaluation: Evaluation) =>
  getAggregateValue(readSource(source, evaluation), type, fieldId);

function readFieldOf(parent: unknown, { fieldId, isUploadURL }: FieldSource): unknown {
  const value = getFieldValue(parent, fieldId);
  // An upload may be held as a record with a url or as a plain value; the latter passes unchanged.
  return isUploadURL && isRecord(value) ? value.url : value;
}

/** Now, moved as the source says: an ISO text, or the local calendar day. */
function getDateSourceValue({ dataType, options }: DateTimeSource, now: number): string {
  // The offset is in days and may be a fraction. Moving comes before rounding: from 15:30, an
  // offset of 0.5 with startOfDay gives the next midnight, while rounding first would give noon of
  // the same day.
  const moved = now + (options?.offset ?? 0) * DAY;
  const moment = options?.startOfDay ? startOfDay(moved) : moved;
  return dataType === 'dateOnly' ? toStoredDayText(moment) : toStoredDateText(moment);
}

function readParam({ paramId, dataType, tableId }: ParamSource, { state, context }: Evaluation): unknown {
  const value = context.getParams()[paramId];
  // An object parameter carries only an id, so the record is looked up in its table; without a
  // table the raw value is returned.
  return dataType === 'object' && tableId ? getItemById(state, tableId, value as RecordId) : value;
}

function readDeviceLocation({ fieldId }: DeviceLocationSource, state: StoreState): unknown {
  const { location } = getCurrentLocation(state);
  if (!location || !fieldId) return location;
  // A location with an empty name shows its full address instead.
  return fieldId === 'name' ? location.name || location.fullAddress : location[fieldId];
}

/**
 * Matches by id, since the same record may be present as different objects. Ids are compared
 * strictly, so 7 and '7' differ, and a relation that isn't loaded gives false.
 */
const isAmong = (record: unknown, records: unknown): boolean =>
  isRecord(record) &&
  Array.isArray(records) &&
  records.some(other => isRecord(other) && other.id === record.id);

function readExternalUser({ type, datasourceId }: ExternalUserSource, state: StoreState): unknown {
  // Both values come from the payload of the token held for this datasource; without a payload the
  // result is undefined.
  const payload = getPayload(getAuthToken(state, datasourceId));
  return type === 'externalUsersId' ? payload?.id : payload?.authToken;
}
