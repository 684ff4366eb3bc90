import type { Actions } from '../actions';
import type { Tables } from '../schema/datasource';
import { type RecordOf, type Records, shownRow } from '../values/records';
import { type Common, type Content, describe, type ScreenObject } from './object';

interface Look<S extends Tables, T extends keyof S> extends Omit<Common, 'tap'> {
  /** The room that is kept for the records until they are there. */
  readonly height?: number;
  /** The space between two rows. */
  readonly gap?: number;
  readonly columns?: number;
  readonly tap?: (row: RecordOf<S, T>) => Actions;
}

/** Shows every record in the same way. */
export function list<S extends Tables, T extends keyof S>(
  records: Records<S, T>,
  show: (row: RecordOf<S, T>) => Content,
  { gap = 8, columns = 1, tap, ...common }: Look<S, T> = {},
): ScreenObject<'list'> {
  const key = {};
  const row = shownRow(records.table, key);
  return describe({
    key,
    type: 'list',
    common: { ...common, tap: tap?.(row) },
    shownWhile: records.shownWhile,
    inside: { content: show(row), flow: 'down', gap: 8, padding: 0 },
    write: () => ({
      attributes: {
        rowMargin: gap,
        masonry: true,
        ...(columns > 1 && { listType: 'grid', columnCount: columns }),
      },
      boundTo: { read: records.read, bindingType: 'list', options: records.query.options },
    }),
  });
}
