import { addStaffCode } from '../newSalon/basics';
import { addCounter } from './counter';
import { addCoupons } from './coupons';
import { addMembers, type Passwords } from './members';
import { addMenu } from './menu';
import { addNotices } from './notices';
import { Seeds, type Seed } from '../newSalon/seeds';
import { addShops } from './shops';

/** The whole demo data as of this moment, with links to the pages that this server shows. */
export function makeSeeds(address: string, passwords: Passwords): readonly Seed[] {
  const seeds = new Seeds({ address, daysAgo: 30 });
  // The address of the page where it is changed holds its id.
  addStaffCode(seeds, {
    コード: 4649,
    'apple store': `${address}/demo/app/ios`,
    'google play store': `${address}/demo/app/android`,
  });
  const shops = addShops(seeds);
  const members = addMembers(seeds, shops, passwords);
  addCoupons(seeds, shops, members);
  addNotices(seeds, shops);
  addMenu(seeds, shops);
  addCounter(seeds, shops);
  return seeds.rows;
}
