/*
 * Fills a database with demo records and keeps them usable when the server's address or password
 * changes. Both ways start from the same hashes, made when the data is prepared. The settings
 * stored beside the records tell which address and password the records were made for, and follow
 * compares against them, so they must be written together with the records.
 */
import sql from 'sql-template-tag';
import { tables } from '../../app/schema';
import { named, table } from '../records/tables/names';
import { columnsOf } from '../records/tables/salonColumns';
import { wantedTables } from '../records/tables/wantedTables';
import { replaceRecords } from '../records/writing/replaceRecords';
import { updateRecord } from '../records/writing/saveRecord';
import { isPassword } from '../sessions/passwords';
import type { Database, Query } from '../storage/database';
import { readSettings, writeSettings } from '../storage/settings';
import { makeSeeds } from './makeSeeds';
import { accounts, hashDemoPasswords, toSecrets } from './members';

/** The demo data of a server at this address, whose accounts all have this password. */
export async function prepareDemoData(address: string, password: string) {
  const hashed = await hashDemoPasswords(password);
  const settings = { address, password: hashed.own.password };

  return {
    isDemo: true,

    /** Puts fresh demo data in the place of all records. */
    async fill(query: Query) {
      await replaceRecords(query, makeSeeds(address, hashed));
      await writeSettings(query, settings);
    },

    /** Lets stored demo data follow a server that has started with another address or password. */
    async follow(database: Database) {
      const before = (await readSettings(database.query))?.demo;
      if (!before) return;
      // The new password is tested against the stored hash. If it still fits, the hashes in the
      // accounts fit too and can stay.
      const isKnown = await isPassword(password, before.password);
      if (isKnown && before.address === address) return;
      await database.write(async query => {
        if (before.address !== address) await moveLinks(query, before.address, address);
        if (!isKnown) {
          for (const email of Object.keys(accounts)) {
            const [account] = await query<{ id: number }>(
              sql`select id from "Users" where ${columnsOf('Users').Email} = ${email}`,
            );
            // An account whose email is no longer found is passed over.
            if (account) await updateRecord(query, tables.Users.id, account.id, toSecrets(email, hashed));
          }
        }
        await writeSettings(query, isKnown ? { ...before, address } : settings);
      });
    },
  };
}

async function moveLinks(query: Query, before: string, address: string) {
  for (const { tableId, columns } of wantedTables) {
    for (const { name, type } of columns) {
      if (type !== 'text') continue;
      const text = named(name);
      // SQL counts characters from 1: with an old address of 20 characters, substr starts at 21
      // and keeps the slash. That slash in the condition also spares addresses that merely begin
      // alike, such as one with a longer port number.
      await query(sql`update ${table(tableId)}
        set ${text} = ${address}::text || substr(${text}, ${before.length + 1})
        where starts_with(${text}, ${`${before}/`})`);
    }
  }
}
