import { analytics } from './analytics';
import { couponAdmin } from './couponAdmin';
import { coupons } from './coupons';
import { entry } from './entry';
import { home } from './home';
import { lottery } from './lottery';
import { menu } from './menu';
import { notices } from './notices';
import { passport } from './passport';
import { profile } from './profile';
import { reviews } from './reviews';
import { shops } from './shops';
import { staff } from './staff';
import { stamps } from './stamps';

/** Every screen that is written; each group lists its own. */
export const screens = [
  ...entry,
  ...home,
  ...stamps,
  ...lottery,
  ...staff,
  ...coupons,
  ...reviews,
  ...notices,
  ...menu,
  ...shops,
  ...profile,
  ...passport,
  ...couponAdmin,
  ...analytics,
];
