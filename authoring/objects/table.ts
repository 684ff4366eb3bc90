import type { DisplayFormat } from '../../runner/definition/binding';
import type { TableAttributes, TableColumn } from '../../runner/definition/object';
import type { Actions } from '../actions';
import type { Tables } from '../schema/datasource';
import { type RecordOf, type Records, shownRow } from '../values/records';
import { type Text, writeText } from '../values/text';
import type { Value } from '../values/values';
import { type Common, describe, type ScreenObject, splitCommon } from './object';

interface Column extends Pick<TableColumn, 'label' | 'width'> {
  readonly shows: Value;
  /** Long texts are cut off after one line, after two, or not at all. */
  readonly lines?: NonNullable<DisplayFormat['textLength']>;
}

type Look = Omit<TableAttributes, 'columns' | 'emptyStateTitleText' | 'emptyStateBodyText'>;

interface TableOptions<S extends Tables, T extends keyof S> extends Look, Omit<Common, 'tap'> {
  readonly tap?: (row: RecordOf<S, T>) => Actions;
  /** What a table without records says. */
  readonly empty?: { readonly title: Text; readonly body?: Text };
}

/** Shows every record as a row, one page at a time. */
export function table<S extends Tables, T extends keyof S>(
  records: Records<S, T>,
  columns: (row: RecordOf<S, T>) => readonly Column[],
  options: TableOptions<S, T> = {},
): ScreenObject<'table'> {
  const { common, own } = splitCommon(options as Omit<TableOptions<S, T>, 'tap'>);
  const { empty, ...look } = own;
  const { pageSize = 10 } = look;
  const key = {};
  const row = shownRow(records.table, key);
  return describe({
    key,
    type: 'table',
    common: { ...common, tap: options.tap?.(row) },
    shownWhile: records.shownWhile,
    size: () => ({ height: HEADER + pageSize * ROW + CONTROLS, grows: true }),
    write: writer => ({
      attributes: {
        ...look,
        columns: columns(row).map(({ shows, lines, ...column }) => ({
          ...column,
          type: shows.kind,
          binding: writer.bind(shows.read, {
            format: { ...(shows.format && { type: shows.format }), ...(lines && { textLength: lines }) },
          }),
        })),
        ...(empty && { emptyStateTitleText: writeText(empty.title, writer) }),
        ...(empty?.body && { emptyStateBodyText: writeText(empty.body, writer) }),
      },
      boundTo: { read: records.read, bindingType: 'list', options: records.query.options },
    }),
  });
}

const HEADER = 40;
const ROW = 49;
const CONTROLS = 52;
