import type { Tables } from '../schema/datasource';
import { type RecordOf, recordOf, type Records } from '../values/records';
import { inRowOf, pick } from '../values/tableReference';
import { type Exactly, type GivenProps, Rows } from './kitProps';

/** What a kit component lists: the records, and what it shows of each. */
export const each = <S extends Tables, T extends keyof S, Item, Shown extends GivenProps<Item>>(
  records: Records<S, T>,
  show: (row: RecordOf<S, T>) => Shown & Exactly<Item, Shown>,
): Rows<Item> =>
  new Rows(records.shownWhile, writer => {
    const id = writer.newId();
    const binding = writer.bind(records.read, { id, options: records.query.options });
    const row = recordOf(records.table, () => pick(records.table, inRowOf(id)));
    return { binding, shown: show(row) };
  });
