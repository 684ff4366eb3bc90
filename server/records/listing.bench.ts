import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { datasourceId, tables } from '../../app/schema';
import { encodeColumnFilter } from '../../runner/data/bindings/columnFilter';
import { budget, time } from '../../tools/bench/budget';
import { startServer } from '../startServer';
import { openEmbeddedDatabase } from '../storage/embeddedDatabase';
import { Store } from '../storage/store';
import { testCalls } from '../testing/testCalls';

const { id: tableId, fields } = tables.クーポン;
const dataDir = mkdtempSync(path.join(tmpdir(), 'ostrel-bench-'));
let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  await (await startServer({ dataDir })).close();
  const store = await Store.open(await openEmbeddedDatabase(dataDir));
  const shops = [...store.rows(tables.店舗情報.id).keys()];
  await store.write(change => {
    for (let number = 0; number < 10_000; number += 1) {
      const coupon = {
        [fields.タイトル.id]: `クーポン${number}`,
        [fields.通常クーポン.id]: number % 3 > 0,
        [fields.有効期限.id]: `20${number % 2 ? 10 : 90}-01-${10 + (number % 20)}`,
        [fields.消費ポイント.id]: (number * 7919) % 1000,
        [fields.店舗情報.id]: shops[number % shops.length],
      };
      change.create(tableId, { fields: coupon });
    }
  });
  await store.close();
  server = await startServer({ dataDir });
}, 60_000);

afterAll(async () => {
  await server.close();
  rmSync(dataDir, { recursive: true, force: true });
});

budget('a page of 20 from a list call that filters and sorts 10,000 records', 50, 'ms', async () => {
  const filter = encodeColumnFilter([
    [
      { field: fields.通常クーポン.id, type: 'true', value: 'true' },
      { field: fields.有効期限.id, type: '>', value: new Date().toISOString() },
      {
        field: {
          targetTable: tables.店舗情報.id,
          mainFieldId: fields.店舗情報.id,
          id: tables.店舗情報.fields.店舗名.id,
          dataType: 'text',
        },
        type: '==',
        value: 'Ostrel 青山',
      },
    ],
  ]);
  const address = `/db/databases/${datasourceId}/tables/${tableId}`;
  const query = `limit=20&include=${fields.店舗情報.id}&sort=-${fields.消費ポイント.id}&column_filter=${encodeURIComponent(filter)}`;
  const list = () => testCalls(server.address).request('GET', `${address}?${query}`);
  const { body } = await list();
  if (!Array.isArray(body) || body.length !== 20) throw new Error('The call brings something else.');
  return time(list);
});

budget('back to fresh demo data', 100, 'ms', () => {
  const { request } = testCalls(server.address);
  return time(() => request('POST', '/dev/reset'));
});
