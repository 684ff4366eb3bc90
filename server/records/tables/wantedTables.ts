import type { ScalarType } from '../../../runner/definition/schema';
import { getFields, isRelation, tableNames } from '../schema';
import { getColumnName, getJoinTableName } from './names';

export interface WantedColumn {
  readonly fieldId: string;
  readonly name: string;
  /** As the database names it. */
  readonly type: string;
  /** The table to which the column leads. */
  readonly to?: string;
}

export interface WantedTable {
  readonly tableId: string;
  readonly name: string;
  readonly columns: readonly WantedColumn[];
}

/** Which records of `from` and `to` a many-to-many field joins. */
interface WantedJoin {
  readonly fieldId: string;
  readonly name: string;
  readonly from: string;
  readonly to: string;
}

const columnTypes: Readonly<Record<ScalarType, string>> = {
  text: 'text',
  number: 'double precision',
  boolean: 'boolean',
  date: 'timestamp(3) with time zone',
  dateOnly: 'date',
  image: 'jsonb',
  file: 'jsonb',
  location: 'jsonb',
  password: 'text',
};

export const wantedTables: readonly WantedTable[] = [...tableNames].map(([tableId, name]) => ({
  tableId,
  name,
  columns: [...getFields(tableId)].flatMap(([fieldId, { type }]): WantedColumn[] => {
    const column = { fieldId, name: getColumnName(tableId, fieldId) };
    if (!isRelation(type)) return [{ ...column, type: columnTypes[type] }];
    return type.type === 'belongsTo' ? [{ ...column, type: 'integer', to: type.tableId }] : [];
  }),
}));

export const wantedJoins: readonly WantedJoin[] = [...tableNames.keys()].flatMap(from =>
  [...getFields(from)].flatMap(([fieldId, { type }]) =>
    isRelation(type) && type.type === 'manyToMany'
      ? [{ fieldId, name: getJoinTableName(from, fieldId), from, to: type.tableId }]
      : [],
  ),
);
