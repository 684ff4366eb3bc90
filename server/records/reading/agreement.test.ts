import { datasourceId, datasources, tables } from '../../../app/schema';
import { getEntryTest, type ColumnFilterEntry } from '../../../runner/data/bindings/columnFilter';
import { getFieldType } from '../../../runner/data/bindings/fields';
import { sortItems } from '../../../runner/data/bindings/sorting';
import type { StoredRecord } from '../../../runner/definition/record';
import { openService } from '../../openService';
import { fieldId } from '../../testing/testCalls';
import { makeTestDatabase } from '../../testing/testDatabase';
import type { ListQuery } from '../listQuery';
import { createRecord } from '../writing/saveRecord';
import { readList } from './readRecords';

const { クーポン, ゲットクーポン, 店舗情報, Users } = tables;

/** What the fields hold, empty and odd values among them. */
const texts = [
  'カット20%OFF',
  'ｶｯﾄ',
  'カ',
  '𠮷野家',
  '吉野家',
  '🎍',
  'ＡＢＣ',
  'Abc',
  'abd',
  'İ',
  'ΑΣ',
  '',
  ' ',
  'true',
  '7',
  '10',
  '%',
  null,
];
const valuesOf = ([shop, other]: number[], [member, another]: number[]) => ({
  タイトル: texts,
  消費ポイント: [0, -1, 7, 10, 0.1, 1e15, 1234567.891, null],
  通常クーポン: [true, false, null],
  有効期限: ['2027-01-04', '2027-01-05', '2027-01-06', null],
  画像: [{ url: 'b.png' }, { url: 'A.png' }, null],
  店舗情報: [shop, other, null],
  使用済ユーザー: [[], [member], [another, member]],
});
const dates = [
  '2027-01-04T14:59:59.999Z',
  '2027-01-04T15:00:00Z',
  '2027-01-05T03:00:00Z',
  '2027-01-05T15:00:00Z',
];

const comparators = [
  '==',
  '!=',
  '>',
  '<',
  '>=',
  '<=',
  'true',
  'false',
  'contains',
  'listContains',
  'listNotContains',
] as const;
const numbers = [0, 7, '７', 0.1, '1e15'];
const ids = [1002, { id: 1003 }, 1004, ' 1004', '01004'];
const days = ['2027-01-05', '2027-02-30', 'soon', 1e20, Date.parse(dates[2]!)];
const others = [true, false, 'false', [], [7], {}, 'a.png', 'b.png'];
const comparisons: readonly unknown[] = [...texts, ...numbers, ...ids, ...days, ...dates, ...others];

let service: Awaited<ReturnType<typeof openService>>;
let database: Awaited<ReturnType<typeof makeTestDatabase>>;
const administrator = { user: { id: 1 }, isAdministrator: true, sessionId: undefined };
const everything: ListQuery = {
  includes: {},
  counts: [],
  from: undefined,
  columnFilter: [],
  sort: undefined,
  offset: 0,
  limit: null,
};

beforeAll(async () => {
  database = await makeTestDatabase();
  service = await openService(
    { ...database, administrator: { email: 'a@example.com', password: 'a long one' } },
    '',
  );
  await service.service.database.write(async query => {
    const make = (tableId: string) => createRecord(query, tableId, {});
    const shops = [await make(店舗情報.id), await make(店舗情報.id)];
    const values = Object.entries(valuesOf(shops, [await make(Users.id), await make(Users.id)]));
    for (let row = 0; row < 36; row += 1) {
      const coupon = values.map(([name, all]) => [
        クーポン.fields[name as keyof typeof クーポン.fields].id,
        all[row % all.length],
      ]);
      await createRecord(query, クーポン.id, Object.fromEntries(coupon));
      await createRecord(query, ゲットクーポン.id, {
        [ゲットクーポン.fields.有効期限.id]: [...dates, null][row % 5],
      });
    }
  });
});

afterAll(async () => {
  await service.close();
  await database.drop();
});

async function list(tableId: string, asked: Partial<ListQuery>): Promise<StoredRecord[]> {
  const text = await readList(service.service.database.query, administrator, tableId, {
    ...everything,
    ...asked,
  });
  return JSON.parse(text) as StoredRecord[];
}

const idsOf = (records: readonly StoredRecord[]) => records.map(({ id }) => Number(id) - 1004).join(' ');

const fields = [
  ...Object.keys(valuesOf([], [])).map(name => ['クーポン', name] as const),
  ...['id', 'created_at', 'unknown'].map(name => ['クーポン', name] as const),
  ['ゲットクーポン', '有効期限'] as const,
];

test.each(fields)(
  'the service and the phone agree on every comparison and order: %s, %s',
  async (table, name) => {
    const tableId = tables[table].id;
    const field = fieldId(table, name);
    const type = getFieldType(datasources[datasourceId], tableId, field);
    const isList = typeof type === 'object' && type?.type === 'manyToMany';
    const records = await list(tableId, { includes: isList ? { [field]: {} } : {} });
    const differing: unknown[] = [];
    const compare = async (what: unknown, onPhone: readonly StoredRecord[], asked: Partial<ListQuery>) => {
      const [phone, service] = [idsOf(onPhone), idsOf(await list(tableId, asked))];
      if (phone !== service) differing.push({ what, phone, service });
    };
    for (const comparator of comparators) {
      for (const value of comparisons) {
        const entry: ColumnFilterEntry = { field, type: comparator, value: value ?? '' };
        const test = getEntryTest(entry, type);
        const passing = records.filter(record => test(record[field]));
        await compare([comparator, value], passing, { columnFilter: [[entry]] });
      }
    }
    // The service refuses to sort by what it doesn't know.
    for (const direction of name === 'unknown' ? [] : (['asc', 'desc'] as const)) {
      const sorted = sortItems(records, { type: 'text', fieldId: field, direction });
      await compare(direction, sorted, { sort: { fieldId: field, descending: direction === 'desc' } });
    }
    expect(differing).toEqual([]);
  },
);
