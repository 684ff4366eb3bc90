import type { BindingOptions, DataSource, RelationSource } from '../../runner/definition/binding';
import { relationsTo, type Tables } from '../schema/datasource';
import type { RelationField, ScalarField } from '../schema/fields';
import { fieldIdOf, type Sortable, writeFilterCondition, writeSort } from './listQuery';
import type { Read, Scope } from './scope';
import { inRowOf, pick, tableIdOf, type TableReference } from './tableReference';
import {
  DateValue,
  DayValue,
  FlagValue,
  ImageValue,
  NumberValue,
  readField,
  type Test,
  TextValue,
} from './values';

const valueTypes = {
  text: TextValue,
  number: NumberValue,
  boolean: FlagValue,
  date: DateValue,
  dateOnly: DayValue,
  image: ImageValue,
};
type ValueTypes = typeof valueTypes;

type ReadAs<S extends Tables, F> =
  F extends ScalarField<infer Kind extends keyof ValueTypes>
    ? InstanceType<ValueTypes[Kind]>
    : F extends RelationField<infer To, string, 'belongsTo'>
      ? RecordOf<S, To>
      : F extends RelationField<infer To, string, 'manyToMany'>
        ? Records<S, To>
        : never;

/** The relations of other tables that lead to `T`. */
type BackOf<S extends Tables, T extends keyof S> = {
  [From in keyof S]: {
    [F in keyof S[From]['fields']]: S[From]['fields'][F] extends RelationField<T & string, infer Name>
      ? { name: Name; from: From }
      : never;
  }[keyof S[From]['fields']];
}[keyof S];

/** A record whose fields can be read by their names; passwords can't. */
export type RecordOf<S extends Tables, T extends keyof S> = RecordReference<S, T> & {
  readonly [F in keyof S[T]['fields'] as ReadAs<S, S[T]['fields'][F]> extends never ? never : F]: ReadAs<
    S,
    S[T]['fields'][F]
  >;
} & { readonly [Back in BackOf<S, T> as Back['name']]: Records<S, Back['from']> };

export class RecordReference<S extends Tables, T extends keyof S> {
  constructor(
    readonly table: TableReference<S, T>,
    readonly read: Read<DataSource | RelationSource>,
  ) {}

  get id(): NumberValue {
    return new NumberValue(readField('number', 'id', this.read));
  }

  get created_at(): DateValue {
    return new DateValue(readField('date', 'created_at', this.read));
  }

  get isEmpty(): Test {
    return { tested: this.read, comparator: '==' };
  }

  get isFilled(): Test {
    return { tested: this.read, comparator: '!=' };
  }
}

type Tests = Test | readonly Test[];
type Asking<S extends Tables, T extends keyof S> = (row: RecordOf<S, T>) => Tests;

interface Query<S extends Tables, T extends keyof S> {
  readonly from: Read<DataSource | RelationSource>;
  /** A record stays when all tests of one group hold. */
  readonly groups: readonly Asking<S, T>[];
  readonly sort?: { readonly by: (row: RecordOf<S, T>) => Sortable; readonly direction: 'asc' | 'desc' };
  readonly limit?: number;
  /** How the records are fetched. */
  readonly options: BindingOptions;
  /** They stand for one chosen record, and for nothing while the choice is open. */
  readonly chosen?: boolean;
}

/** Records of a table or a relation, narrowed step by step. */
export class Records<S extends Tables, T extends keyof S> {
  constructor(
    readonly table: TableReference<S, T>,
    readonly query: Query<S, T>,
  ) {}

  private with(changes: Partial<Query<S, T>>): Records<S, T> {
    return new Records(this.table, { ...this.query, ...changes });
  }

  /** Keeps the records for which every test holds, of those that are left. */
  where(asking: Asking<S, T>): Records<S, T> {
    const { groups } = this.query;
    if (groups.length === 0) return this.with({ groups: [asking] });
    return this.with({ groups: groups.map(earlier => row => [earlier(row), asking(row)].flat()) });
  }

  /** Keeps these as well. */
  or(asking: Asking<S, T>): Records<S, T> {
    return this.with({ groups: [...this.query.groups, asking] });
  }

  sortedBy(by: (row: RecordOf<S, T>) => Sortable, direction: 'asc' | 'desc' = 'asc'): Records<S, T> {
    return this.with({ sort: { by, direction } });
  }

  first(limit: number): Records<S, T> {
    return this.with({ limit });
  }

  /** Fetched page after page while the person scrolls. */
  get paged(): Records<S, T> {
    return this.with({ options: { ...this.query.options, paginate: true } });
  }

  /** Fetched again every few seconds. */
  get live(): Records<S, T> {
    return this.with({ options: { ...this.query.options, listenForChanges: true } });
  }

  get count(): NumberValue {
    return new NumberValue(scope => ({ type: 'count', dataType: 'number', source: this.read(scope) }));
  }

  sum(of: (row: RecordOf<S, T>) => NumberValue): NumberValue {
    return new NumberValue(scope => ({
      type: 'sum',
      dataType: 'number',
      fieldId: fieldIdOf(of(this.listed), scope),
      source: this.read(scope),
    }));
  }

  include(record: RecordReference<S, T>): Test {
    return { tested: this.read, comparator: 'listContains', comparison: record.read };
  }

  lack(record: RecordReference<S, T>): Test {
    return { tested: this.read, comparator: 'listNotContains', comparison: record.read };
  }

  /** The record that a filter or a sort looks at. */
  private get listed(): RecordOf<S, T> {
    return recordOf(this.table, ({ listId }) => pick(this.table, inRowOf(listId)));
  }

  private get tests(): readonly (readonly Test[])[] {
    return this.query.groups.map(asking => [asking(this.listed)].flat());
  }

  /** What must hold for the records to be shown at all. */
  get shownWhile(): readonly Test[] {
    if (!this.query.chosen) return [];
    const compared = this.tests
      .flat()
      .flatMap(({ comparison }) =>
        comparison === undefined || typeof comparison === 'string' ? [] : [comparison],
      );
    return compared.map(tested => ({ tested, comparator: '!=' }));
  }

  readonly read: Read<DataSource | RelationSource> = scope => {
    const { from, sort, limit } = this.query;
    const filter = this.tests.map(group => group.map(test => writeFilterCondition(test, scope)));
    return {
      ...from(scope),
      ...(sort && { sort: writeSort(sort.by(this.listed), sort.direction, scope) }),
      ...((filter.length > 0 || limit) && {
        options: { ...(filter.length > 0 && { filter }), ...(limit && { limit: String(limit) }) },
      }),
    };
  };
}

/** The record whose row is shown, by the key of the list. */
export const shownRow = <S extends Tables, T extends keyof S>(
  table: TableReference<S, T>,
  list: object,
): RecordOf<S, T> => recordOf(table, ({ idOf }) => pick(table, inRowOf(idOf(list))));

/** A record of the table, wherever `read` finds it. */
export function recordOf<S extends Tables, T extends keyof S>(
  table: TableReference<S, T>,
  read: Read<DataSource | RelationSource>,
): RecordOf<S, T> {
  const Row = rowClasses.get(table.tables[table.name]!) ?? createRowClass(table as unknown as AnyTable);
  return new Row(table as unknown as AnyTable, read) as unknown as RecordOf<S, T>;
}

type AnyTable = TableReference<Tables, string>;
type RowClass = new (
  table: AnyTable,
  read: Read<DataSource | RelationSource>,
) => RecordReference<Tables, string>;

/** By the declared table: a record class whose getters are the table's fields. */
const rowClasses = new WeakMap<object, RowClass>();

function createRowClass({ tables, name, datasourceId }: AnyTable): RowClass {
  class Row extends RecordReference<Tables, string> {}
  const define = (field: string, readFrom: (parent: Read) => unknown) =>
    Object.defineProperty(Row.prototype, field, {
      get(this: Row) {
        return readFrom(this.read);
      },
    });
  const related =
    (type: RelationSource['type'], fieldId: string, to: string) =>
    (parent: Read): unknown => {
      const other = { datasourceId, tables, name: to };
      const read = (scope: Scope): RelationSource => ({
        type,
        dataType: type === 'belongsToRelation' ? 'object' : 'list',
        fieldId,
        datasourceId,
        tableId: tableIdOf(other),
        source: parent(scope),
      });
      return type === 'belongsToRelation'
        ? recordOf(other, read)
        : new Records(other, { from: read, groups: [], options: {} });
    };

  for (const [fieldName, field] of Object.entries(tables[name]!.fields)) {
    if ('to' in field) define(fieldName, related(`${field.kind}Relation`, field.id, field.to));
    else if (field.kind in valueTypes) {
      const kind = field.kind as keyof typeof valueTypes;
      define(fieldName, parent => new valueTypes[kind](readField(kind, field.id, parent)));
    }
  }
  for (const { from, field } of relationsTo(tables, name)) {
    const type = field.kind === 'belongsTo' ? 'hasManyRelation' : 'manyToManyRelation';
    define(field.back, related(type, field.id, from));
  }
  rowClasses.set(tables[name]!, Row);
  return Row;
}
