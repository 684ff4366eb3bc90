import type { FilterCondition, ListFilter, ListOptions, SortSpec } from '../../definition/binding';
import type { Coordinates, LocationValue, StoredRecord } from '../../definition/record';
import { reuseIfEqual } from '../pure/reuseIfEqual';
import { getTest, isEmpty, type ConditionOptions } from './conditions';
import type { Evaluation } from './evaluation';
import { getFieldType } from './fields';
import { areLoading } from './presence';
import { sortItems } from './sorting';
import type { ListSource } from './sources';

/** The groups of a filter, joined by OR; a flat list of conditions is one group. */
export function getFilterGroups(filter: ListFilter | undefined): readonly (readonly FilterCondition[])[] {
  if (!filter?.length) return [];
  return Array.isArray(filter[0])
    ? (filter as readonly (readonly FilterCondition[])[])
    : [filter as readonly FilterCondition[]];
}

/** A condition with its values worked out. */
export interface KnownCondition {
  readonly condition: FilterCondition;
  /** Undefined asks for an empty field. */
  readonly comparison?: unknown;
  readonly radius?: unknown;
  readonly unit?: unknown;
}

/**
 * The groups without what can't be decided yet, such as a comparison with a choice that wasn't made. A group
 * that is left with nothing drops out; without any group every record passes.
 */
export const getKnownGroups = (
  filter: ListFilter | undefined,
  evaluation: Evaluation,
): readonly (readonly KnownCondition[])[] =>
  getFilterGroups(filter)
    .map(group => group.flatMap(condition => getKnownCondition(condition, evaluation) ?? []))
    .filter(group => group.length > 0);

function getKnownCondition(condition: FilterCondition, evaluation: Evaluation): KnownCondition | undefined {
  const { comparator, comparison, comparatorOptions } = condition;
  // An empty text is written where empty fields are looked for.
  if (comparator === 'true' || comparator === 'false' || comparison === '') return { condition };
  const value = evaluation.read(comparison, evaluation);
  if (isEmpty(value)) return undefined;
  if (!comparatorOptions) return { condition, comparison: value };
  const radius = evaluation.read(comparatorOptions.radius, evaluation);
  const unit = evaluation.read(comparatorOptions.unit, evaluation);
  return { condition, comparison: value, radius, unit };
}

export function getSortReference(
  sort: SortSpec | null | undefined,
  evaluation: Evaluation,
): Coordinates | undefined {
  if (sort?.type !== 'location' || !sort.reference) return undefined;
  const { source, fallback } = sort.reference;
  const place = evaluation.read(source, evaluation) as LocationValue | null | undefined;
  return (place ?? fallback)?.coordinates;
}

/** The largest number of records wanted; undefined for no limit. */
export const getLimit = (options: ListOptions | undefined): number | undefined =>
  parseInt(options?.limit ?? '', 10) || undefined;

interface Remembered {
  /** All that the result depends on, beside the records and the source. */
  readonly operands: readonly unknown[];
  readonly result: readonly StoredRecord[];
}

const rememberedResults = new WeakMap<ListSource, WeakMap<readonly StoredRecord[], Remembered>>();

/** Whether a record that the filter compares with is still loading: the list isn't known before. */
export const isFilterLoading = (options: ListOptions | undefined, evaluation: Evaluation): boolean =>
  areLoading(
    getFilterGroups(options?.filter)
      .flat()
      .map(({ comparison }) => comparison),
    evaluation,
  );

/**
 * The records that the source's filter, sort and limit leave; the same list while nothing changes.
 * Undefined while the filter is loading.
 */
export function getFilteredCollection(
  records: readonly StoredRecord[],
  source: ListSource,
  evaluation: Evaluation,
): readonly StoredRecord[] | undefined {
  const { sort, options } = source;
  if (!sort && !options?.filter?.length && !options?.limit) return records;
  if (isFilterLoading(options, evaluation)) return undefined;
  const groups = getKnownGroups(options?.filter, evaluation);
  const reference = getSortReference(sort, evaluation);

  const operands = [...groups.flatMap(getOperands), reference];
  if (groups.flat().some(readsOtherRecords)) operands.push(evaluation.state.data.tables);
  let results = rememberedResults.get(source);
  if (!results) rememberedResults.set(source, (results = new WeakMap()));
  const before = results.get(records);
  if (before && reuseIfEqual(before.operands, operands) === before.operands) return before.result;

  const filtered = filterRecords(records, groups, source, evaluation);
  const sorted = sort ? sortItems(filtered, sort, reference) : filtered;
  const limited = sorted.slice(0, getLimit(options));
  const result = reuseIfEqual(before?.result, limited);
  results.set(records, { operands, result });
  return result;
}

const getOperands = (group: readonly KnownCondition[]) =>
  group.flatMap(({ condition, comparison, radius, unit }) => [condition, comparison, radius, unit]);

const readsOtherRecords = ({ condition }: KnownCondition) => typeof condition.fieldId !== 'string';

type RecordTest = (record: StoredRecord) => boolean;

/** The first group's records in their order, then what further groups add. */
function filterRecords(
  records: readonly StoredRecord[],
  groups: readonly (readonly KnownCondition[])[],
  source: ListSource,
  evaluation: Evaluation,
): readonly StoredRecord[] {
  const tests = groups.map(group => getGroupTest(group, source, evaluation));
  const [first, ...others] = tests;
  if (!first) return records;
  const passed = records.filter(first);
  if (!others.length) return passed;
  const union = new Set(passed);
  for (const test of others) records.filter(test).forEach(record => union.add(record));
  return [...union];
}

function getGroupTest(
  group: readonly KnownCondition[],
  source: ListSource,
  evaluation: Evaluation,
): RecordTest {
  const tests = group.map(known => getRecordTest(known, source, evaluation));
  return record => {
    try {
      return tests.every(test => test(record));
    } catch (error) {
      console.error('filter error:', error);
      return false;
    }
  };
}

function getRecordTest(
  { condition: { fieldId, comparator }, comparison, radius, unit }: KnownCondition,
  list: ListSource,
  evaluation: Evaluation,
): RecordTest {
  const options: ConditionOptions = { missingDatePasses: true, radius, unit };
  if (typeof fieldId === 'string') {
    const datasource = evaluation.context.getDatasources()[list.datasourceId];
    const tableId = list.type === 'apiEndpoint' ? undefined : list.tableId;
    const test = getTest(comparator, getFieldType(datasource, tableId, fieldId), comparison, options);
    return record => test(record[fieldId]);
  }
  const { source } = fieldId;
  const test = getTest(comparator, source.dataType, comparison, options);
  const row: { -readonly [Key in keyof Evaluation]: Evaluation[Key] } = { ...evaluation };
  return record => {
    row.tested = record;
    return test(evaluation.read(source, row));
  };
}
