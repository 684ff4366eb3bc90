import { couponAdmin } from './couponAdmin';
import { coupons } from './coupons';
import { entry } from './entry';
import { home } from './home';
import { profile } from './profile';
import { shops } from './shops';
import { stamps } from './stamps';

/** Every screen that is written; each group lists its own. */
export const screens = [...entry, ...home, ...stamps, ...coupons, ...shops, ...profile, ...couponAdmin];
