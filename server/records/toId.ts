import { isRecord } from '../../runner/data/pure/recordPaths';

const LARGEST = 2 ** 31 - 1;

/** The id that a value names; a record stands for its own. Nothing where no record can have it. */
export function toId(value: unknown): number | undefined {
  const named = isRecord(value) ? value.id : value;
  const id = typeof named === 'number' || typeof named === 'string' ? Number(named) : NaN;
  return Number.isInteger(id) && id > 0 && id <= LARGEST ? id : undefined;
}
