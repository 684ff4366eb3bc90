import { datasourceId } from '../../app/schema/datasources';
import { tables } from '../../app/schema/tables';

/** Reading the salon's server as one would without a runner. */
export type Item = Record<string, any> & { id: number };
type Table = keyof typeof tables;

const origin = globalThis.location.origin;
const token = localStorage.getItem(`SESSION_TOKEN-${datasourceId}`);
export const userId: number | undefined = token
  ? JSON.parse(atob(token.split('.')[1]!.replaceAll('-', '+').replaceAll('_', '/'))).userId
  : undefined;

/** Names in the place of ids, once for each answer. */
const nameOf = new Map<string, Map<string, string>>();
for (const { id, fields } of Object.values(tables) as any[])
  nameOf.set(id, new Map(Object.entries(fields).map(([name, field]) => [(field as any).id, name])));

function named(value: any): any {
  if (Array.isArray(value)) return value.map(named);
  if (!value || typeof value !== 'object') return value;
  const names = value._meta && nameOf.get(value._meta.tableId);
  if (!names) return value;
  const record: Record<string, unknown> = {};
  for (const key in value) record[names.get(key) ?? key] = named(value[key]);
  return record;
}

async function get(path: string, keys: Record<string, string>) {
  const response = await fetch(
    `${origin}/db/databases/${datasourceId}/tables/${path}?${new URLSearchParams(keys)}`,
    {
      headers: token ? { Authorization: `Bearer ${token}` } : {},
    },
  );
  if (!response.ok) throw new Error(`${response.status}`);
  return named(await response.json());
}

export const id = (table: Table, field: string): string => (tables[table].fields as any)[field].id;
const tableId = (table: Table): string => tables[table].id;

type Test = { field: unknown; type: string; value: unknown };
export const is = (table: Table, field: string, type: string, value: unknown): Test => ({
  field: id(table, field),
  type,
  value,
});
export const shopIs = (table: Table, relation: string, type: string, value: string): Test => ({
  field: {
    targetTable: tableId('店舗情報'),
    mainFieldId: id(table, relation),
    id: id('店舗情報', '店舗名'),
    dataType: 'text',
  },
  type,
  value,
});

const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

export const getMe = (): Promise<Item> =>
  get(`${tableId('Users')}/${userId}`, { include: id('Users', '利用店舗') });

export const getList = (
  table: Table,
  { filter, ...keys }: { filter?: Test[][]; sort?: string; limit?: string; include?: string },
): Promise<Item[]> =>
  get(tableId(table), {
    ...(keys as Record<string, string>),
    ...(filter && { column_filter: toBase64(JSON.stringify(filter)) }),
  });

/** Asks for the records that name the member in this field. */
export const related = (table: Table, field: string) =>
  JSON.stringify({ tableId: tableId('Users'), id: userId, path: [id(table, field)] });

export const getRelated = (
  table: Table,
  relation: string,
  keys: { include?: string; limit?: string; filter?: Test[][] },
) =>
  get(tableId(table), {
    ...(keys.include && { include: keys.include }),
    ...(keys.limit && { limit: keys.limit }),
    ...(keys.filter && { column_filter: toBase64(JSON.stringify(keys.filter)) }),
    filter: relation,
  }) as Promise<Item[]>;

/** What a record's picture is shown with. */
export const pictureOf = (value: any) =>
  value?.url ? { uri: `${origin}/images/${value.url}?orient` } : undefined;
