import type { ActionItem } from '../../definition/action';
import type { BindingSource, ValueSource } from '../../definition/binding';
import { getDateStringFromISO } from '../pure/dates';
import { parseStringToNumber } from '../pure/parseStringToNumber';
import { deepSet, isRecord, type PlainRecord } from '../pure/recordPaths';
import type { StoreState } from '../store/state';
import { getActionSources } from './actionSources';
import type { BindingEvalContext } from './context';
import { startEvaluation } from './evaluate';
import { getInputKey } from './inputKeys';
import { lacksRecord } from './presence';
import { findSources } from './findSources';
import { getFetchedList } from './sources';

/** One evaluated source of an action; `inputId` names the input that it was read from. */
export interface ActionValue {
  readonly value: unknown;
  readonly inputId?: string | readonly string[];
  /**
   * A record that it is read from isn't loaded, or a formula gave no number. The action must not be sent:
   * it would overwrite what is stored with nothing.
   */
  readonly isUnknown?: true;
}

/** The evaluated sources of one action, nested by the path of the option that holds them. */
export interface ActionValues {
  readonly [option: string]: ActionValue | ActionValues | undefined;
}

/** The values of an action as it runs, and the keys of the inputs that it reads. */
export function getSingleActionDependencies(
  state: StoreState,
  action: ActionItem,
  context: BindingEvalContext,
): readonly [ActionValues, readonly string[]] {
  const values = getActionSources(action).reduce<PlainRecord>((entries, { path, source, fileName }) => {
    const entry = getActionSourceValue(state, source, context);
    const isFile = fileName !== undefined && typeof entry.value === 'string';
    const value = isFile ? { url: entry.value, filename: fileName } : entry.value;
    return deepSet(entries, path, { ...entry, value });
  }, {});
  return [values as ActionValues, getInputs(action, context)];
}

/** What a request can carry of a source's value: a record goes as its id, nothing as null. */
export function getActionSourceValue(
  state: StoreState,
  source: ValueSource | undefined,
  context: BindingEvalContext,
): ActionValue {
  const evaluation = startEvaluation(state, context, true);
  const read = evaluation.read(source, evaluation);
  // A record that is named itself is known by its id, or there is none, as for a visitor.
  const isNamed = isRecord(source) && source.type === 'data';
  const isUnknown = (!isNamed && lacksRecord(source, evaluation)) || lacksNumber(source, read);
  return { ...toEntry(source, read ?? null), ...(isUnknown && { isUnknown }) };
}

function toEntry(source: ValueSource | undefined, value: unknown): ActionValue {
  if (typeof source !== 'object' || source === null || !('type' in source)) return { value };
  switch (source.type) {
    case 'formula':
    case 'imageBinding':
    case 'fileBinding':
      return { value };
    case 'binding':
      return { value: toSentValue(value, source.source.dataType) };
    default:
      return toBareEntry(source, value);
  }
}

/**
 * A field that is copied may be empty; a calculation that gives nothing has met no number. What isn't finite, as
 * after a division by 0, would be sent as nothing.
 */
function lacksNumber(source: ValueSource | undefined, value: unknown): boolean {
  if (typeof value === 'number') return !Number.isFinite(value);
  if (!isRecord(source) || source.type !== 'formula') return false;
  return value === undefined || (value === null && Array.isArray(source.parsedFormula));
}

function toBareEntry(source: BindingSource, value: unknown): ActionValue {
  // The records of a list are fetched for a binding with an id; a bare source has none.
  const sent = getFetchedList(source) ? null : toSentValue(value, source.dataType);
  return {
    value: source.dataType === 'number' ? toNumber(sent) : sent,
    ...(source.type === 'input' && { inputId: source.objectId }),
  };
}

const keptWhole: readonly unknown[] = ['image', 'file', 'location'];

function toSentValue(value: unknown, dataType: unknown): unknown {
  if (Array.isArray(value)) return value.map(toRecordId);
  // The day of a moment is another one elsewhere: here is where it was picked.
  if (dataType === 'dateOnly') return getDateStringFromISO(value) || value;
  return keptWhole.includes(dataType) ? value : toRecordId(value);
}

function toRecordId(value: unknown): unknown {
  if (!isRecord(value)) return value;
  return (isRecord(value._meta) ? value._meta.id : undefined) ?? value.id;
}

function toNumber(value: unknown): unknown {
  const number = parseStringToNumber(value);
  return Number.isNaN(number) ? null : number;
}

/** The keys of the inputs whose typed values an action reads; a picked date needs no waiting. */
export function getInputs(action: ActionItem, context: BindingEvalContext): readonly string[] {
  const sources = getActionSources(action).map(({ source }) => source);
  const typed = findSources(sources, 'input').filter(({ dataType }) => dataType !== 'date');
  return [...new Set(typed.map(input => getInputKey(input, context)))];
}
