import type { FilterCondition, ListFilter } from '../../../definition/binding';
import { asKilometers } from '../../pure/distance';
import { parseStringToNumber } from '../../pure/parseStringToNumber';
import { isRecord } from '../../pure/recordPaths';
import { encodeColumnFilter, type ColumnFilterEntry } from '../columnFilter';
import type { Evaluation } from '../evaluation';
import { getKnownGroups, type KnownCondition } from '../filters';

interface SentFilter {
  readonly text: string;
  /** No condition is left for the device alone, so the service can count out the wanted records. */
  readonly isWhole: boolean;
}

/** The part of a filter that the service can apply. */
export function buildColumnFilter(filter: ListFilter | undefined, evaluation: Evaluation): SentFilter {
  const known = getKnownGroups(filter, evaluation);
  const groups = known.map(group => group.flatMap(condition => getEntry(condition) ?? []));
  return {
    text: encodeColumnFilter(groups),
    isWhole: groups.every((entries, index) => entries.length === known[index]?.length),
  };
}

function getEntry({ condition, comparison, radius, unit }: KnownCondition): ColumnFilterEntry | undefined {
  const { comparator } = condition;
  const field = getSentField(condition);
  if (!field) return undefined;
  if (comparator === 'true' || comparator === 'false') return { value: comparator, type: comparator, field };
  const isDistance = comparator === 'distanceLessThan' || comparator === 'distanceGreaterThan';
  const options = { radiusKms: asKilometers(parseStringToNumber(radius), unit) };
  return {
    field,
    ...(isDistance && { options }),
    value: isRecord(comparison) && comparison.id !== undefined ? comparison.id : (comparison ?? ''),
    type: comparator,
  };
}

/** The service looks behind one relation to a single record, and no further. */
function getSentField({ fieldId }: FilterCondition): ColumnFilterEntry['field'] | undefined {
  if (typeof fieldId === 'string') return fieldId;
  const { source } = fieldId;
  if (source.type !== 'field' || source.source.type !== 'belongsToRelation') return undefined;
  const relation = source.source;
  if (relation.source.type !== 'data') return undefined;
  return {
    targetTable: relation.tableId,
    mainFieldId: relation.fieldId,
    id: source.fieldId,
    dataType: source.dataType,
  };
}
