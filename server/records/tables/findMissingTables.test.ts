import sql, { raw } from 'sql-template-tag';
import { tables } from '../../../app/schema';
import { DEFAULT_PASSWORD, openService } from '../../openService';
import { makeTestDatabase } from '../../testing/testDatabase';
import { createRecord } from '../writing/saveRecord';
import { findMissingTables } from './findMissingTables';

test('tables follow the schema: what was renamed keeps its values, and nothing is dropped', async () => {
  const testDatabase = await makeTestDatabase();
  const { service, close } = await openService({ ...testDatabase, demoPassword: DEFAULT_PASSWORD }, '');
  const { query } = service.database;
  const { Name, URL } = tables.SNS.fields;
  await createRecord(query, tables.SNS.id, { [Name.id]: 'name', [URL.id]: 'address' });

  const asItWas = [
    'alter table "SNS" rename column "Name" to "old"',
    'alter table "SNS" rename column "URL" to "Name"',
    'alter table "SNS" rename column "old" to "URL"',
    'alter table "SNS" drop column "画像"',
    'alter table "SNS" add column "メモ" text default \'own\'',
    'alter table "SNS" rename to "リンク集"',
    'alter table "メニュー" alter column "価格" type text',
    'drop table "クーポン_使用済ユーザー"',
  ];
  for (const statement of asItWas) await query(raw(statement));
  const missing = await findMissingTables(query);
  for (const statement of missing) await query(statement);

  expect(await query(sql`select "Name", "URL", "画像", "メモ" from "SNS"`)).toEqual([
    { Name: 'name', URL: 'address', 画像: null, メモ: 'own' },
  ]);
  expect(await findMissingTables(query)).toEqual([]);
  await close();
  await testDatabase.drop();
});
