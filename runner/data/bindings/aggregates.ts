import type { AggregateType } from '../../definition/binding';
import type { StoredRecord } from '../../definition/record';
import { deepGet } from '../pure/recordPaths';

/**
 * The aggregate of a list, two numbers for "minMax": the service's own result where it sent one, else
 * computed here. Undefined while the list isn't loaded.
 */
export function getAggregateValue(
  values: unknown,
  kind: AggregateType,
  fieldPath: string | undefined,
  bindingId?: string,
): number | readonly number[] | null | undefined {
  if (values === undefined) return undefined;
  if (!Array.isArray(values)) return null;
  const records = values as readonly StoredRecord[];
  const fromService = getServiceNumber(records, kind, bindingId);
  if (fromService !== undefined) return fromService;
  if (kind === 'count') return records.length;
  const path = fieldPath?.split('.') ?? [];
  const numbers = records.map(record => deepGet(record, path)).filter(value => typeof value === 'number');
  return numbers.length ? reduce(numbers, kind) : null;
}

function getServiceNumber(
  records: readonly StoredRecord[],
  kind: AggregateType,
  bindingId: string | undefined,
): number | undefined {
  // Ordinary records have other ids: a long list needn't be searched.
  if (!String(records[0]?.id).startsWith(kind)) return undefined;
  const row =
    records.find(({ id }) => id === `${kind}_${bindingId}`) ?? records.find(({ id }) => id === kind);
  const number = row?.[`${row._meta?.tableId}_${kind}`];
  return typeof number === 'number' ? number : undefined;
}

function reduce(
  numbers: readonly number[],
  kind: Exclude<AggregateType, 'count'>,
): number | readonly number[] {
  const sum = () => numbers.reduce((total, number) => total + number, 0);
  const min = () => numbers.reduce((least, number) => Math.min(least, number));
  const max = () => numbers.reduce((most, number) => Math.max(most, number));
  switch (kind) {
    case 'sum':
      return sum();
    case 'average':
      return sum() / numbers.length;
    case 'min':
      return min();
    case 'max':
      return max();
    case 'minMax':
      return min() === max() ? [min()] : [min(), max()];
  }
}
