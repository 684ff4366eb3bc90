import { randomInt, randomUUID } from 'node:crypto';
import { tables } from '../../app/schema';
import { isEmailAddress } from '../../runner/data/pure/isEmailAddress';
import type { Beginning } from '../prepareDatabase';
import { replaceRecords } from '../records/writing/replaceRecords';
import { hashPassword } from '../sessions/passwords';
import type { Query } from '../storage/database';
import { writeSettings } from '../storage/settings';
import {
  addAllShops,
  addChoices,
  addHomeTiles,
  addPushKinds,
  addShopsAccount,
  addStaffCode,
  signedUp,
} from './basics';
import { Seeds } from './seeds';

export interface Administrator {
  readonly email: string;
  readonly password: string;
}

const toSecrets = async (password: string) => ({
  [tables.Users.fields.Password.id]: await hashPassword(password),
});

/** A salon of one's own, which begins with an administrator, who makes all else in the app. */
export const newSalon = (administrator: Administrator | undefined): Beginning => ({
  isDemo: false,
  async fill(query) {
    if (administrator) return fill(query, administrator);
    throw new Error('There is no salon yet. Set ADMIN_EMAIL and ADMIN_PASSWORD to begin one.');
  },
});

async function fill(query: Query, { email, password }: Administrator) {
  if (!isEmailAddress(email)) throw new Error('ADMIN_EMAIL must be an e-mail address.');
  if (password.length < 8) throw new Error('ADMIN_PASSWORD must have at least 8 characters.');
  const seeds = new Seeds();
  // The address of the page where it is changed holds its id.
  addStaffCode(seeds, { コード: randomInt(1000, 10_000) });
  addChoices(seeds);
  addPushKinds(seeds);
  const allShops = addAllShops(seeds);
  const shop = seeds.add('店舗情報', { 店舗名: '本店', 順位: 1 });
  addHomeTiles(seeds, allShops)(7, 'tile-reservation', { WEB予約: true, 店舗情報: shop });
  seeds.add(
    'Users',
    { Email: email, ...signedUp(seeds), 管理者: true },
    { secrets: await toSecrets(password) },
  );
  addShopsAccount(seeds, await toSecrets(randomUUID()));
  await replaceRecords(query, seeds.rows);
  await writeSettings(query, null);
}
