import type { Change } from './change';
import type { Statement } from './database';
import type { Row } from './row';

/** `json` keeps texts to the letter; `jsonb` would refuse some. */
export const createTables: readonly Statement[] = [
  {
    sql: `create table if not exists records (
      id integer primary key,
      table_id text not null,
      created_at timestamptz not null,
      updated_at timestamptz not null,
      fields json not null,
      secrets json not null
    )`,
  },
  // The ids below belong to the demo data, which keeps its ids through every reset.
  { sql: 'create sequence if not exists record_ids start 1001' },
];

interface ReadRow {
  id: number;
  table_id: string;
  created_at: Date;
  updated_at: Date;
  fields: Row['fields'];
  secrets: Row['secrets'];
}

export const readRows = 'select * from records order by id';
export const readLastId = 'select last_value::int as id from record_ids';

export const toRow = ({ id, table_id, created_at, updated_at, fields, secrets }: ReadRow): Row => ({
  id,
  tableId: table_id,
  createdAt: created_at.toISOString(),
  updatedAt: updated_at.toISOString(),
  fields,
  secrets,
});

export function toStatements({ saved, removed, lastId }: Change): Statement[] {
  const rows = [...saved.values()];
  return [
    ...(removed.size
      ? [{ sql: 'delete from records where id = any($1::int[])', values: [[...removed.keys()]] }]
      : []),
    ...(rows.length ? [save(rows), { sql: `select setval('record_ids', $1)`, values: [lastId] }] : []),
  ];
}

const save = (rows: readonly Row[]): Statement => ({
  sql: `insert into records
    select * from unnest($1::int[], $2::text[], $3::timestamptz[], $4::timestamptz[], $5::json[], $6::json[])
    on conflict (id) do update
    set updated_at = excluded.updated_at, fields = excluded.fields, secrets = excluded.secrets`,
  values: [
    rows.map(({ id }) => id),
    rows.map(({ tableId }) => tableId),
    rows.map(({ createdAt }) => createdAt),
    rows.map(({ updatedAt }) => updatedAt),
    rows.map(({ fields }) => JSON.stringify(fields)),
    rows.map(({ secrets }) => JSON.stringify(secrets)),
  ],
});
